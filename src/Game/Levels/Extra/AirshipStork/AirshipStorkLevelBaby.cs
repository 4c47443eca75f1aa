/*
 * Carries one baby from where it is placed to beyond the left edge in ballistic hops, and pops it
 * when it is shot or the boss falls. hop_cr picks each hop and stores its end in landing;
 * EachFrameLate pulls the shadow there while the body is still in the air.
 */
using System.Numerics;

namespace Game;

/// <summary>A chick of a lantern that hops down the deck, at times out of the picture. Its shadow runs ahead to where it lands.</summary>
public sealed class AirshipStorkLevelBaby : AbstractCollidableObject
{
    private const float GoneX = -740, ShadowSpeed = 3000;

    public Transform shadow = null!;
    public Effect scraps = null!;

    private Vector2 landing, shadowPlace;

    public void Init(LevelProperties.AirshipStork.Babies properties)
    {
        landing = shadowPlace = transform.Position2D;
        GiveHealth(properties.HP, Die);
        EndWithBoss(Die);
        StartRoutine(hop_cr(properties));
    }

    /// <summary>
    /// The shadow hangs on the baby and would rise with it, so its own place is kept apart and
    /// written back every frame.
    /// </summary>
    protected override void EachFrameLate() =>
        shadow.Position2D = shadowPlace = shadowPlace.MoveTowards(landing, ShadowSpeed * BrimbleTime.Delta);

    private IEnumerator<Wait> hop_cr(LevelProperties.AirshipStork.Babies properties)
    {
        var (hops, wait) = (PatternCursor.AtRandom(properties.patternString), 0f);
        while (transform.Position.X > GoneX)
        {
            // Without a D entry next in the pattern TakeWaits gives null, and the earlier wait
            // stays in force.
            wait = hops.TakeWaits() ?? wait;
            yield return WaitFor(wait);
            var hop = hops.Next().Letter == 'H'
                ? new Arc(new(-properties.highHorizontalSpeed, properties.highVerticalSpeed), properties.highGravity)
                : new Arc(new(-properties.lowHorizontalSpeed, properties.lowVerticalSpeed), properties.lowGravity);
            // A high hop is in the air for 2 * 3400 / 7000 = 0.97 s, which at 600 a second lands
            // it 583 further left; a low one lands 334 away.
            landing.X = transform.Position.X + hop.velocity.X * 2 * hop.velocity.Y / hop.gravity;
            animator!.Play("Hop");
            PlayHere("airship_stork_baby_hop");
            yield return FlyInArc(hop, landing.Y);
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
