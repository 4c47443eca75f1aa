/*
 * Sends the player to parry the knob whenever it is enabled.
 */
namespace Game.Tests;

public sealed class AirshipJellyHints() : Hints(Scenes.scene_level_airship_jelly)
{
    public override Errand? Now(AbstractPlayerController player) =>
        World.Find<AirshipLevelKnob>() is { enabled: true } knob ? Errand.Parry(knob) : null;
}
