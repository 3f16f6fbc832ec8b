/*
 * Holds the sound part of AssetBundleConst: the bundle names of music, effects and voices, and the
 * asset names of the music tracks. The three bundle names go through BundlePath, so they share one
 * prefix.
 */
namespace Game.Const;

/// <summary>Where music, effects and voices are.</summary>
public static partial class AssetBundleConst
{
    public static class Sounds
    {
        public const string folderName = "aud";

        /// <summary>
        /// Joins prefix and name with an underscore: "bgm" gives "aud_bgm". The case of the name is
        /// kept.
        /// </summary>
        public static string BundlePath(string bundleName) => $"{folderName}_{bundleName}";

        public static class Bgm
        {
            /// <summary>
            /// A method call is no constant expression, so this is a static readonly field and
            /// cannot serve as a case label or attribute argument.
            /// </summary>
            public static readonly string BundleName = BundlePath("bgm");

            public static class AssetName
            {
                public const string Top = "10101";
                public const string Home = "10102";
                public const string Battle1 = "10201";
                public const string Battle2 = "10202";
                public const string Battle3 = "10203";
                public const string Battle4 = "10204";
                public const string Battle5 = "10205";
                public const string Battle6 = "10206";
                public const string Battle7 = "10207";
                public const string Battle8 = "10208";
                /// <summary>
                /// An alias: Battle9 follows Battle8, so both give "10208" and a switch cannot have
                /// a case for each.
                /// </summary>
                public const string Battle9 = Battle8;
                public const string BattleTutorial = "10301";
                public const string BattlePractice = BattleTutorial;
                public const string Story = "tamvel_story_bgm";
            }
        }

        public static class Se
        {
            public static readonly string BundleName = BundlePath("se");
        }

        public static class Voice
        {
            public static readonly string BundleName = BundlePath("voice");
        }
    }
}
