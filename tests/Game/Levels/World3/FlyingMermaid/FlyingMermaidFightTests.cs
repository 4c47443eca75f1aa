/*
 * Runs the inherited LevelTests on the mermaid fight, played with FlyingMermaidHints.
 */
namespace Game.Tests;

public sealed class FlyingMermaidFightTests : LevelTests<FlyingMermaidHints>;
