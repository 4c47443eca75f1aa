/*
 * Runs FairFightTests with SlimeHints, mostTries 6 and everyCast set.
 */
namespace Game.Tests;

public sealed class SlimeFightTests() : FairFightTests<SlimeHints>(mostTries: 6, everyCast: true);
