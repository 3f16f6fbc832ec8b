/*
 * Maps each occasion for a sound to a fixed cue name, so that callers name the occasion and hold
 * no cue themselves. Effects and jingles have separate private methods, because the sound manager
 * plays them through different calls.
 */
using Brannock.Sound;

/// <summary>The game's usual sounds by what they are for.</summary>
public static class SoundUtils
{
    public static class PlaySE
    {
        public static void Ok() => Play("20001");

        public static void Cancel() => Play("20002");

        public static void Sp() => Play("20119");

        public static void SubSp() => Play("20117");

        public static void SpBack() => Play("20019");

        public static void Slide() => Play("20118");

        public static void Join() => Play("20120");

        public static void UnitClose() => Play("80150");

        public static void Emote() => Play("20209");

        /// <summary>
        /// While there is no sound manager the call does nothing, so callers need no check.
        /// </summary>
        private static void Play(string name) => SoundManager.Instance?.PlaySE(name);
    }

    public static class PlayJingle
    {
        public static void BattleWin() => Play("20101");

        public static void BattleLose() => Play("20102");

        public static void BattleDraw() => Play("20103");

        private static void Play(string name) => SoundManager.Instance?.PlayJingle(name);
    }
}
