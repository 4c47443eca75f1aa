/*
 * Runs the supply of balls from the level's intro on, in one endless routine. Order, delay and the
 * count of plain balls come from the pattern strings in Balls, and each copied ball is given the
 * same settings through InitBall.
 */
namespace Game;

/// <summary>Three pipes that drop balls in turn.</summary>
public sealed class VizePalacePachinkoLevelPipes : LevelProperties.VizePalacePachinko.Entity
{
    public Animator[] spawnPoints = [];
    public VizePalacePachinkoLevelPipeBall ballTemplate = null!;

    protected override void OnLevelIntro() => StartRoutine(attack_cr(properties.CurrentState.balls));

    private IEnumerator<Wait> attack_cr(LevelProperties.VizePalacePachinko.Balls balls)
    {
        var order = PatternCursor.AtRandom(balls.spawnOrderString);
        var delays = PatternCursor.AtRandom(balls.ballDelayString);
        yield return WaitFor(balls.initialAttackDelay);
        while (true)
            for (var plainLeft = PatternCursor.AtRandom(balls.pinkString).Current.Int; plainLeft >= 0; plainLeft--)
            {
                // Pipes are numbered from 1 in the pattern.
                var pipe = spawnPoints[order.Next().Int - 1];
                // The swelling is part of the delay: 2.5 means 2.1 seconds of rest and 0.4 of
                // warning. A delay should not be shorter than PipeSwell.
                yield return WaitFor(delays.Next().Number - VizePalacePachinkoPuppets.PipeSwell);
                pipe.Play("Drop");
                yield return WaitFor(VizePalacePachinkoPuppets.PipeSwell);
                var ball = ballTemplate.CopyAt(pipe.Transform.Position2D);
                ball.InitBall(balls);
                // A count of 4 gives four plain balls, and the fifth, at zero, can be parried.
                ball.SetParryable(plainLeft == 0);
            }
    }
}
