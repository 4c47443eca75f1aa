/*
 * Builds one tree of mixer groups and one desk that lists, for each named situation, the levels of
 * the groups it changes. The static initialisers make the groups first, nested from single sounds
 * up to master, then the desk on top of that master, which they also set as Mixer.Desk. Components
 * get their groups from GetGroups, and these are the same objects that the situations name.
 */
namespace Game;

/// <summary>The game's mixing desk: where every kind of sound goes, and how loud it is in which situation.</summary>
public static class AudioManagerMixer
{
    private static readonly Groups groups = new();
    /// <summary>
    /// Has to stay below groups: static fields are initialised in the order they are written, and
    /// groups would still be null here.
    /// </summary>
    private static readonly MixingDesk mixer = Mixer.Desk = new(
        groups.master,
        new("Cutscene") { { groups.ambience, -80 }, { groups.levelSfx, -80 }, { groups.noiseShortterm, -6 } },
        new("FrontEnd") { { groups.bgm, -2 }, { groups.noiseConstant, -18 } },
        new("Unpaused"),
        new("Unpaused_Clean") { { groups.noise, -80 } },
        new("Unpaused_1920s") { { groups.noise1920s, 0 }, { groups.bgm, -3 }, { groups.levelBgm, -3 } },
        new("Loadscreen") { { groups.levelSfx, -80 }, { groups.ambience, -80 }, { groups.creatures, -80 }, { groups.noiseConstant, -18 } },
        new("Paused") { { groups.bgm, -10 }, { groups.levelBgm, -10 }, { groups.levelSfx, -80 }, { groups.ambience, -80 } },
        new("Super") { { groups.levelBgm, -5 }, { groups.levelSfx, -12 }, { groups.ambience, -20 }, { groups.creatures, -12 } },
        new("Death") { { groups.levelBgm, -4 }, { groups.levelSfx, -24 }, { groups.ambience, -24 }, { groups.creatures, -24 } });

    public static MixingDesk GetMixer() => mixer;

    public static Groups GetGroups() => groups;

    public sealed class Groups
    {
        public MixerGroup bgm { get; } = new("bgm");
        /// <summary>
        /// AudioManagerComponent sends its music here on the Level channel and to bgm otherwise, so
        /// a situation can treat the two apart.
        /// </summary>
        public MixerGroup levelBgm { get; } = new("levelBgm");
        public MixerGroup musicSting { get; } = new("musicSting");
        public MixerGroup sfx { get; } = new("sfx");
        public MixerGroup levelSfx { get; } = new("levelSfx") { Level = -5 };
        public MixerGroup ambience { get; } = new("ambience");
        public MixerGroup creatures { get; } = new("creatures");
        public MixerGroup announcer { get; } = new("announcer");
        public MixerGroup super { get; } = new("super");
        public MixerGroup noiseConstant { get; } = new("noiseConstant") { Level = -24 };
        public MixerGroup noiseShortterm { get; } = new("noiseShortterm");
        /// <summary>
        /// Rests at -80; of the situations, Unpaused_1920s alone lists it, at 0.
        /// </summary>
        public MixerGroup noise1920s { get; } = new("noise1920s") { Level = -80 };

        public MixerGroup noise { get; }
        public MixerGroup bgm_Options { get; }
        public MixerGroup sfx_Options { get; }
        public MixerGroup master_Options { get; }
        public MixerGroup master { get; }

        public Groups()
        {
            // Children come before parents: sfx_Options takes noise, which would be null if this
            // stood lower. The single groups are ready, as property initialisers run before this
            // body.
            noise = new("noise") { noiseConstant, noiseShortterm, noise1920s };
            bgm_Options = new("bgm_Options", "Options_BGMVolume") { bgm, levelBgm, musicSting };
            sfx_Options = new("sfx_Options", "Options_SFXVolume") { sfx, levelSfx, ambience, creatures, announcer, super, noise };
            master_Options = new("master_Options", "MasterVolume") { bgm_Options, sfx_Options };
            master = new("master") { master_Options };
        }
    }
}
