namespace Game;

/// <summary>A chick of a lantern that hops down the deck, some hops higher than the picture. Its shadow tells where it is.</summary>
public sealed class AirshipStorkLevelBaby : AbstractCollidableObject
{
    private const float GoneX = -740;

    public Transform shadow = null!;
    public Effect scraps = null!;

    private float onGroundY;

    public void Init(LevelProperties.AirshipStork.Babies properties)
    {
        onGroundY = transform.Position.Y;
        GiveHealth(properties.HP, Die);
        EndWithBoss(Die);
        StartRoutine(hop_cr(properties));
    }

    protected override void EachFrameLate() => shadow.SetPosition(y: onGroundY);

    private IEnumerator<Wait> hop_cr(LevelProperties.AirshipStork.Babies properties)
    {
        var (hops, wait) = (PatternCursor.AtRandom(properties.patternString), 0f);
        while (transform.Position.X > GoneX)
        {
            wait = hops.TakeWaits() ?? wait;
            yield return WaitFor(wait);
            var hop = hops.Next().Letter == 'H'
                ? new Arc(new(-properties.highHorizontalSpeed, properties.highVerticalSpeed), properties.highGravity)
                : new Arc(new(-properties.lowHorizontalSpeed, properties.lowVerticalSpeed), properties.lowGravity);
            animator!.Play("Hop");
            PlayHere("airship_stork_baby_hop");
            yield return FlyInArc(hop, onGroundY);
            animator.Play("Crouch");
        }
        SceneObject.Destroy();
    }

    private void Die()
    {
        scraps.Create(transform.Position);
        AudioManager.Play("airship_stork_baby_pop");
        SceneObject.Destroy();
    }
}
