/*
 * Holds the sounds of the Baroness fight, each put together from Noise building blocks and not
 * loaded from a recording. BaronessScene passes All to OnFoot, and the servants' scripts name its
 * keys in SoundAt, so a key renamed here must be renamed there too. With lays one sound over
 * another, Then sets one after another, and Softer and Louder act on what the chain has built so
 * far, so the order of the calls matters.
 */
namespace Game;

/// <summary>A very small soprano, sticking drawers, and a great deal of crinkling paper.</summary>
internal static class BaronessSounds
{
    /// <summary>
    /// Entries go in through Add, so a repeated key throws while the class is being initialised. In
    /// level_baroness_stick_head_open the whistle and the bell are each lowered by 5, then
    /// Louder(4) raises the mixture, leaving both 1 down. The -.03 in
    /// level_baroness_gumball_lid_open starts the cork before the .5 s crinkle is over, at .47 s,
    /// so it pops within the 0.55 s Untwist clip. Sounds that come round often, such as the wing
    /// flap in its 0.4 s loop, are held far softer than single events.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "level_baroness_voice_intro_a", Noise.Mumble("oh? ooh!", 560, .55f, .6f) },
        { "level_baroness_voice_intro_b", Noise.Mumble("ser-vaaants!", 600, .7f, 1) },
        { "level_baroness_voice_angry", Noise.Mumble("ya ya ya yaaa!", 640, .95f, 1).Softer(2) },
        { "level_baroness_voice_effort", Noise.Mumble("aand hup!", 540, .5f, .8f).Louder(1) },
        { "level_baroness_voice_castleyank", Noise.Snap(2400, .9f).With(Noise.Mumble("waake up!", 580, .6f, 1), .05f) },
        {
            "level_baroness_voice_beaten",
            Noise.Mumble("oh deeear", 700, 1.2f, 1).With(Noise.SlideWhistle(1500, 400, 1).Softer(7), .3f).Softer(2)
        },
        { "level_baroness_go_castle", Handbell().Softer(4) },
        { "level_baroness_stick_head_pop", Noise.Cork(620).Softer(3) },
        { "level_baroness_stick_head_open", Noise.SlideWhistle(500, 1300, .2f).Softer(5).With(Handbell().Softer(5), .15f).Louder(4) },
        { "level_baroness_stick_head_closed", Noise.SlideWhistle(1200, 450, .2f).Then(Noise.WoodBlock(700)).Softer(7) },
        { "level_baroness_gun_fire", Noise.Bell(2600, .2f, 1).With(Noise.Whoosh(1400, .22f)).Softer(2) },
        { "level_baroness_head_dart", Noise.Mumble("nyah!", 680, .2f, .9f).Softer(5).Variety(3) },

        { "level_baroness_castle_gate_open", Noise.Scrape(380, .45f, .4f).Softer(3).Then(Noise.Thud(130, .2f)).Louder(4) },
        { "level_baroness_castle_gate_close", Noise.Whoosh(500, .2f).Softer(6).Then(Noise.Coconut(260, .8f)).Softer(2) },
        { "level_baroness_grab_castle", Noise.Ratchet(1.2f, 520, .9f).With(Noise.Rattle(1.2f, 10, 1800).Softer(4)) },
        { "level_baroness_castle_roar", Noise.Mumble("rooaaar!", 85, 1.1f, 1).With(Noise.Crack(500, .4f).Softer(4)).Louder(2) },
        { "level_baroness_castle_hands", Noise.Thud(95, .18f).With(Noise.Scrape(200, .7f, .3f).Softer(7), .08f).Softer(6) },
        { "level_baroness_teeth_open", Noise.Mumble("aaah", 100, .7f, .6f).With(Noise.Ratchet(.25f, 700).Softer(4)).Louder(1) },
        { "level_baroness_candy_roll", Noise.Cork(190).With(Noise.Ratchet(1.6f, 420, .2f).Softer(6), .1f).Softer(2) },

        { "level_baroness_jellybean_spawn", Noise.Kazoo(520, .1f).Then(Noise.Kazoo(700, .2f), .02f).Softer(6) },
        { "level_baroness_jellybean_death", Noise.Pop(760, .8f).With(Crinkle(.15f).Softer(5)).Softer(3) },
        { "level_baroness_gumball_feet_loop", Noise.WoodBlock(760, .3f).With(Noise.Rattle(.1f, 1, 2200).Softer(6)).Loop(.2f).Softer(14) },
        { "level_baroness_gumball_lid_open", Crinkle(.5f).Then(Noise.Cork(360), -.03f).Louder(3) },
        { "level_baroness_gumball_lid_close", Crinkle(.22f).Softer(5) },
        { "level_baroness_gumball_shoot_loop", Noise.Pop(480).Loop(.2f).Softer(8) },
        { "level_baroness_waffle_wingflap", Noise.Whoosh(1500, .12f, .3f).Softer(15).Variety(3) },
        { "level_baroness_waffle_tuck", Noise.Mumble("oh oh oh oooh?", 460, .95f, .8f).Softer(2) },
        { "level_baroness_waffle_explode", Noise.Crack(1300, .35f, .9f) },
        { "level_baroness_waffle_reform", Noise.Ratchet(.15f, 1500).Then(Noise.Pop(520)).Softer(4) },
        { "level_baroness_candycorn_bite", Noise.Coconut(820, .8f).Softer(9).Variety(3) },
        { "level_baroness_candycorn_mini_bite", Noise.WoodBlock(2100, .4f).Softer(17) },
        { "level_baroness_cupcake_crouch", Noise.Mumble("hnng", 260, .4f, .7f).Softer(5) },
        { "level_baroness_cupcake_jump", Noise.Boing(170, .3f).Softer(4) },
        { "level_baroness_cupcake_spin", Noise.SlideWhistle(1300, 800, .5f, .9f).Softer(8) },
        { "level_baroness_cupcake_land", Noise.Thud(85, .25f, .8f).With(Noise.Splat(320, .3f)) },
        { "level_baroness_cupcake_splash", Noise.Splat(700, .18f).Softer(9).Variety(3) },
        { "level_baroness_large_jawbreaker_mouth", Noise.Coconut(300, .9f).Softer(7).Variety(3) },
        { "level_baroness_large_jawbreaker_death", Noise.Crack(800, .4f, 1).With(Noise.Mumble("har-rumph", 130, .9f, .9f), .2f).Softer(2) },
    };

    /// <summary>
    /// The count follows the length at 16 a second and is cut to a whole number: .5 gives 8, .22
    /// gives 3 (from 3.52) and .15 gives 2. Below a sixteenth of a second it would be 0.
    /// </summary>
    private static Noise Crinkle(float seconds) => Noise.Rattle(seconds, (int)(seconds * 16), 5200, .8f);

    /// <summary>
    /// Three strikes at one pitch, at 0, .09 and .18 s; the last is given .6 in place of .3, so it
    /// rings on.
    /// </summary>
    private static Noise Handbell() => Noise.Bell(2350, .3f).With(Noise.Bell(2350, .3f), .09f).With(Noise.Bell(2350, .6f), .18f);
}
