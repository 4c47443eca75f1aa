/*
 * Sends one imp on its round: out from behind the booth, away at the back of the stage, then
 * across the front. Create makes a tinted, harmless copy and picks its entrance. StartMoving
 * begins the run, and PlaceForJump has to come before it when the imp has jumped out. All places
 * are written for an imp from the left and mirrored by frontDirection. It ends by leaving the view
 * on the far side or by Die, which its health and the end of the Devil's first phase both call.
 */
namespace Game;

/// <summary>An ink blot with legs. It slips out from behind the booth and off into a wing, and comes back along the footlights.</summary>
public sealed class DevilLevelDemon : AbstractCollidableObject
{
    private const float StartScale = 0.9f, PillarScale = 0.8f, FrontWaitTime = 0.5f;

    // The way of one from the left
    private static readonly Vector2 Peek = new(-222, -232), RunRoot = new(-262, -238), JumpRoot = new(-320, -238);
    private static readonly Vector2 Pillar = new(-640, -236), FrontSpawn = new(-720, DevilScene.Floor);

    private static readonly Vector2 Wings = new(150, 150);
    private static readonly Color BackgroundTint = new(0.8f, 0.62f, 0.58f);

    public Effect explosion = null!;

    private DevilLevelSittingDevil? parent;
    private float frontDirection, speed;
    private bool hasJumped;

    private bool IsInView => BrimbleLevelCamera.Current!.ContainsPoint(transform.Position2D, Wings);

    /// <param name="direction">In which it will cross the stage.</param>
    public DevilLevelDemon Create(float direction, LevelProperties.Devil.Demons properties, DevilLevelSittingDevil parent)
    {
        // With a direction of 1 it starts at x -222, with -1 at 222.
        var imp = this.CopyAt(Peek with { X = Peek.X * direction });
        (imp.frontDirection, imp.speed, imp.parent) = (direction, properties.speed, parent);
        imp.GiveHealth(properties.hp, imp.Die, survivesZero: true);
        parent.OnPhase1Death += imp.Die;
        imp.transform.SetScale(direction * StartScale, StartScale);
        imp.IsSolid = false;
        imp.Get<Renderer>()!.Color = BackgroundTint;
        // The upper bound is left out: 0 peeks and then jumps, 1 peeks and then runs, 2 jumps at
        // once. Two imps in three thus give a warning first.
        if (Chance.Int(0, 3) is var entry and < 2)
        {
            imp.animator!.PlayOneOf("Peek", "Peek_Low", "Peek_Twice");
            imp.animator!.SetTrigger(entry == 0 ? "JumpOut" : "RunOut");
        }
        else
            imp.animator!.Play("JumpOut");
        return imp;
    }

    public void PlaceForJump()
    {
        transform.Position2D = OnItsSide(JumpRoot);
        hasJumped = true;
    }

    public void StartMoving() => StartRoutine(demonMovement_cr());

    public void Die()
    {
        PlayHere("devil_imp_death");
        explosion.Create(transform.Position2D + new Vector2(0, 45));
        SceneObject.Destroy();
    }

    protected override void WhenDestroyed()
    {
        // Without this the Devil would still call Die on an imp that is already destroyed. The
        // template has no parent, hence the null check.
        parent?.OnPhase1Death -= Die;
        base.WhenDestroyed();
    }

    private Vector2 OnItsSide(Vector2 place) => place with { X = place.X * frontDirection };

    private IEnumerator<Wait> demonMovement_cr()
    {
        PlayHere("devil_imp_spawn");
        // A jumper keeps the place that PlaceForJump gave it; resetting it here would make it hop
        // sideways.
        if (!hasJumped)
            transform.Position2D = OnItsSide(RunRoot);
        var (back, scale) = (transform.Position2D.DirectionTo(OnItsSide(Pillar)), StartScale);
        yield return EveryStep(
            step =>
            {
                transform.Position2D += back * speed * step;
                // Shrinks by 0.1 a second, whatever its speed: from 0.9 to 0.8 after one second,
                // and further if it is still in view.
                scale -= (StartScale - PillarScale) * step;
                transform.SetScale(frontDirection * scale, scale);
            },
            until: () => !IsInView);
        yield return WaitFor(FrontWaitTime);

        // It has turned round, so the mirroring is reversed, and at the front it has its full
        // size.
        transform.SetScale(-frontDirection, 1);
        transform.Position2D = OnItsSide(FrontSpawn);
        IsSolid = true;
        var look = Get<Renderer>()!;
        look.PutOn(SpriteLayer.Enemies, 0);
        look.Color = Color.White;
        // Being out of view is not enough, as it starts in the wing: x times direction is -720
        // there. It must also have passed the middle.
        yield return FlyOn(new(frontDirection * speed, 0), until: () => !IsInView && transform.Position.X * frontDirection > 0);
        SceneObject.Destroy();
    }
}
