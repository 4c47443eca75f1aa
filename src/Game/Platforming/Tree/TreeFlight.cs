namespace Game;

/// <summary>How mosquitoes and dragonfly come and go.</summary>
internal static class TreeFlight
{
    private const float BelowThePicture = 200;

    extension(Component flier)
    {
        /// <summary>Each step starts from where the last one ended: most of the way is gone early, and it settles gently.</summary>
        public IEnumerator<Wait> SwoopTo(Vector2 place, float seconds)
        {
            for (var t = 0f; t < seconds; t += BrimbleTime.Delta)
            {
                var share = BrimbleTime.Delta > 0 ? EaseUtils.Ease(EaseUtils.EaseType.easeInOutSine, 0, 1, t / seconds) : 0;
                flier.Transform.Position2D += (place - flier.Transform.Position2D) * share;
                yield return Wait.Frame;
            }
            flier.Transform.Position2D = place;
        }

        /// <summary>All the way to the foot of the tree, however high the view has climbed.</summary>
        public IEnumerator<Wait> Plummet(float gravity)
        {
            var bottom = -BrimbleLevelCamera.Current!.Height - BelowThePicture;
            for (var speed = 0f; flier.Transform.Position.Y > bottom; speed -= gravity * BrimbleTime.Delta)
            {
                flier.Transform.AddPosition(y: speed * BrimbleTime.Delta);
                yield return Wait.Frame;
            }
        }
    }
}
