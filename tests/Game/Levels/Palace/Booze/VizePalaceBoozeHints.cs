/*
 * Marks where liquid strikes by animator state: "Spray" gives a column 100 wide from the object up
 * to 360, while "Dribble" and "Attack_Spray" give a band 56 high from x -640 to the object.
 */
namespace Game.Tests;

public sealed class VizePalaceBoozeHints() : RoomHints(Scenes.scene_level_vize_palace_booze)
{
    public override IEnumerable<Rect> Announced()
    {
        foreach (var thing in World.FindAll<BasicDamageDealingObject>())
        {
            var at = thing.transform.Position2D;
            if (thing.animator?.StateName() is "Spray")
                yield return new(at.X - 50, at.Y, at.X + 50, 360);
            else if (thing.animator?.StateName() is "Dribble" or "Attack_Spray")
                yield return new(-640, at.Y - 28, at.X, at.Y + 28);
        }
    }
}
