using Brannock.UI;
using Engine;

namespace Game.Battle;

/// <summary>Lets a spectator hold the battle and go on with it.</summary>
public sealed class WatchingPlayAndPauseButton : ButtonBase
{
    [Fill] private Picture image;

    /// <summary>Shown while the battle is held, and while it runs.</summary>
    [Fill] private Sprite stopSprite, playSprite;

    public event Action? PauseCallback;

    public event Action? UnpauseCallback;

    public void Pause() => image.Sprite = stopSprite;

    public void Unpause() => image.Sprite = playSprite;

    protected override void onStart()
    {
        base.onStart();
        SetSwitchCallback(Toggle);
    }

    private void Toggle()
    {
        if (BattleManager.Instance!.Watching.IsPause)
        {
            Unpause();
            UnpauseCallback?.Invoke();
        }
        else
        {
            Pause();
            PauseCallback?.Invoke();
        }
    }
}
