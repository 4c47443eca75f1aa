namespace Game;

public partial class BlurGamma
{
    // Save files hold these numbers.
    public enum Filter { None, TwoStrip, BW }
}
