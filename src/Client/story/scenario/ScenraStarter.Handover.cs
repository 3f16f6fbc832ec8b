/*
 * Takes the screen and sound from the game when a queue of scenarios starts, and returns them when
 * it ends or the component is destroyed. TakeGameOver sets the background, raises the cameras and
 * lowers the game's sound, storing an action that undoes each change to cameras or sound.
 * GiveGameBack runs those actions and clears them, so a second call restores nothing twice.
 * TakeGameOver can run again before that, when one tutorial step starts the next.
 */
using Brannock.Effect;
using Brannock.Sound;
using Brannock.UI;
using Engine;
using Game.Battle;

/// <content>Hands the game's screen and sound to the scenarios, and back.</content>
public sealed partial class ScenraStarter
{
    /// <summary>How loud a battle stays behind a scenario, which has the player make their moves meanwhile.</summary>
    private const float BattleVolume = 0.4f;

    private const float BattleFadeSeconds = 0.8f;

    [Fill] private ScenraBackground scenraBackground;
    [Fill] private bool isChangingCameraDepth = true;
    [Fill] private int uiCameraDepth = 88, uiEffectCameraDepth = 89;
    [Fill] private float bgmFadingDuration = 1;

    /// <summary>Each undoes one thing that was taken from the game.</summary>
    private Action? restoreCameras, restoreMusic, restoreEffects;

    /// <summary>
    /// A missing camera yields null, which adds nothing when the two actions are combined.
    /// </summary>
    private static Action? Raise(Camera? camera, int depth)
    {
        if (camera is null)
            return null;
        var before = camera.DrawOrder;
        camera.DrawOrder = depth;
        return () => camera.DrawOrder = before;
    }

    /// <summary>What is taken already keeps its first value to come back to.</summary>
    private void TakeGameOver()
    {
        if (isTutorialInBattle)
            scenraBackground.Hide();
        else
            scenraBackground.FadeIn();
        if (isChangingCameraDepth)
            restoreCameras ??= Raise(UIManager.UICamera, uiCameraDepth) + Raise(UIEffectManager.UIEffectCamera, uiEffectCameraDepth);
        if (SoundManager.Instance is not { } game)
            return;

        // After a video the music is left alone here; StartBattleOrFinish fades it in if a battle
        // follows.
        if (isTutorialInBattle)
            TurnBattleDown(game);
        else if (!isAfterVideo)
            SilenceMusic(game);
        CopyVolumes(game, _engine.Sound);
    }

    private void TurnBattleDown(SoundManager game)
    {
        // A victory is heard in full.
        if (BattleManager.Instance is { IsBattleEnd: true })
            return;
        // A stored action means the music was already turned down, so a following tutorial step
        // does not fade it again.
        if (game.BGMVolume > BattleVolume && restoreMusic is null)
        {
            game.FadeOutBGM(BattleVolume, BattleFadeSeconds);
            restoreMusic = () => SoundManager.Instance?.FadeInBGM(BattleVolume, BattleFadeSeconds);
        }

        // Effects at 0.7 drop to 0.4 and later return to 0.7; at 0.3 they stay as they are and
        // nothing is stored.
        if (game.SEVolume.Volume is > BattleVolume and var effects)
        {
            game.SEVolume.SetVolume(BattleVolume);
            restoreEffects = () => game.SEVolume.SetVolume(effects);
        }
    }

    private void SilenceMusic(SoundManager game)
    {
        GameLog.Output("Game BGM Volume before stop : [{0}]", [game.BGMVolume]);
        game.StopTasks();
        game.FadeOutBGM(0, bgmFadingDuration);
        restoreMusic = () => SoundManager.Instance?.FadeInBGM(0, bgmFadingDuration);
    }

    private static void CopyVolumes(SoundManager game, ScenarioSound scenario)
    {
        scenario.MasterVolume = game.isMute ? 0 : 1;
        if (game.isMute)
            return;
        scenario.MusicVolume = scenario.AmbienceVolume = game.BGMVolume;
        scenario.EffectVolume = game.SEVolume.Volume;
        scenario.VoiceVolume = game.VoiceVolume.Volume;
    }

    /// <summary>
    /// The stored actions run before the existence check because OnDestroyed calls this too, and
    /// the game must get its settings back even then.
    /// </summary>
    private void GiveGameBack()
    {
        (restoreCameras + restoreMusic + restoreEffects)?.Invoke();
        restoreCameras = restoreMusic = restoreEffects = null;
        if (!this.Exists())
            return;

        scenraBackground.FadeOut();
        if (_engine.Sound.IsPlayingVoice)
            _engine.Sound.StopVoice();
        _engine.Sound.StopEffects(0.2f);
        _engine.Sound.StopAll(0.5f);
    }
}
