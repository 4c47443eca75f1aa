namespace Game;

/// <summary>What several of the heroes' shots do alike.</summary>
internal static class WeaponShotExtensions
{
    extension(AbstractProjectile shot)
    {
        /// <summary>In whole degrees from 0 to 359, as the eight ways of aiming are told apart.</summary>
        public int Aim => (int)MathF.Round(shot.transform.EulerAngles.Z) % 360;

        public void StandUpright()
        {
            shot.transform.ResetRotation();
            shot.transform.ResetScale();
        }

        /// <summary>So that no two bursts look the same.</summary>
        public void TurnAnyWay() => shot.transform.SetEulerAngles(0, 0, Chance.Int(0, 360));

        public bool IsInView(float marginX, float marginY, float below = 0) =>
            BrimbleLevelCamera.Current?.ContainsPoint(shot.transform.Position2D - new Vector2(0, below), new(marginX, marginY)) ?? true;

        /// <summary>An EX shot counts for the grade once it has hit.</summary>
        public void CountAsEx() => new MeterScoreTracker(MeterScoreTracker.Type.Ex).Add(shot);
    }
}
