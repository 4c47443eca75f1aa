/*
 * Leads a player through one run-and-shoot stage, errand by errand. Route is an iterator: each
 * step runs only when the next errand is asked for, so things are looked up and positions read at
 * that moment. Enter sets the section from which the measures after it count, so a step can't move
 * to another section unchanged. Beside the route, Now can put in an errand of its own through the
 * climb field, which Route fills on its way.
 */
namespace Game.Tests;

public sealed class MountainHints() : CourseHints(Scenes.scene_level_platforming_3_2F)
{
    private static BrimbleLevelCamera Camera => BrimbleLevelCamera.Current!;

    /// <summary>A dragon leaves by itself; a mudman comes on.</summary>
    public override int Worth(DamageReceiver target) => target.Get<MountainPlatformingLevelMudman>() is null ? base.Worth(target) : 2;

    /// <summary>Its eyes know nothing of balances: whoever has sunk too low for a coin is sent up again.</summary>
    private Func<AbstractPlayerController, Errand?>? climb;

    public override Errand? Now(AbstractPlayerController player) => climb?.Invoke(player);

    public override IEnumerable<Errand> Route()
    {
        yield return Enter("Goat track", 400);
        yield return Stand(1200);
        yield return Stand(1850);
        yield return Stand(2150, 190);
        yield return Coin("goat track");
        yield return Stand(2750);

        yield return Enter("Weigh house");
        yield return Stand(1000);
        // Taken as values here, because Now goes on asking after Route has entered other sections,
        // where At would measure from elsewhere. Once the coin is gone, the answer is null again.
        var (onTheBank, fromTheBank, leap) = (At(1000).Y - 55, Stand(1000), Coin("weigh house"));
        climb = player => leap.Thing.IsAlive && player.transform.Position.Y < onTheBank ? fromTheBank : null;
        yield return leap;
        yield return Stand(1100);
        yield return Stand(1950);
        yield return Stand(2520);

        yield return Enter("Beacons");
        yield return Stand(1020);
        yield return Parry(1160, 230);
        // The mark is 89 up, one below the 90 at which the route later stands there, so a pier
        // that has come up to 90 counts as risen.
        var (piers, risen) = (World.Find<MountainPlatformingLevelPlatformsHandler>()!.platformHolder.Children, At(2200, 89).Y);
        yield return Stand(1220).Until(() => piers.Any(pier => pier.Position.Y > risen));
        yield return Stand(1500);
        yield return Stand(1850, 140);
        yield return Coin("beacons");
        yield return Stand(2200, 90);

        yield return Enter("Toll tower");
        yield return Stand(640);
        var wall = Nearest<MountainPlatformingLevelWall>(1100);
        var behindIt = At(1200).X;
        // A peaceful player fires nothing, so he can't wait for the wall's health to run out and
        // goes by a spot 235 up.
        if (IsPeaceful)
            yield return Stand(820, 235);
        else
            yield return Errand.Shoot(wall.head.SceneObject.Get<DamageReceiver>()!)
                .Until(() => wall.Health <= 0 || Lookout.PlayerPast(behindIt));
        yield return Stand(1350);

        yield return Enter("Rockfall");
        yield return Stand(1650);
        yield return Stand(2800);
        yield return OnPan(3090);
        yield return Stand(3750);
        yield return Stand(4480, 200);
        yield return Stand(4210, 390);
        yield return Coin("rockfall");
        yield return Stand(4600);
        yield return OnPan(4870);
        yield return OnPan(5210);
        yield return Errand.Touch(At(5450).X, At(5450, 200).Y);
        yield return Stand(5550);

        yield return Enter("Cable car");
        yield return Stand(800);
        yield return Stand(1620).Until(static () => MountainPlatformingLevelElevatorHandler.elevatorIsMoving);
        yield return Stand(1200).Until(static () => !Camera.cameraLocked);
        yield return Stand(1900);

        yield return Enter("Needles");
        yield return Stand(950).Until(static () => Camera.autoScrolling);
        // Sorting takes the list once, so a needle may be dead by its turn; the question about
        // IsAlive then lets the route pass on.
        foreach (var needle in World.FindAll<MountainLevelGiantPlatform>().OrderBy(static needle => needle.transform.Position.X))
        {
            var x = needle.transform.Position.X;
            yield return Errand.Stand(needle).Until(() => !needle.IsAlive || Lookout.View.Center.X > x - 100);
            // The comparison is exact: the detour is made only when a needle stands at precisely
            // 2020 by the section's measure.
            if (x == At(2020).X)
            {
                yield return OnPan(2250);
                yield return OnPan(2590);
            }
            if (x == At(2830).X)
            {
                var coin = Coin("needles");
                yield return Parry(3040, 200);
                yield return coin.Until(() => !coin.Thing.IsAlive || IsBehind(3640));
            }
        }
        yield return Stand(5100);

        yield return Enter("Exit");
        yield return Leave();
    }

    /// <summary>With the giant there, nobody turns back.</summary>
    private bool IsBehind(float x) => Lookout.View.Center.X > At(x).X;

    private Errand OnPan(float x) => Errand.Stand(Nearest<LevelPlatform>(x));
}
