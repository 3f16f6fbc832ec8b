using Engine;
using R3;

namespace Game.Battle;

/// <summary>A player's SP as a number.</summary>
public sealed class SPText : Component
{
    [Fill] private Label richText;

    public void Initialize(IBattlePlayer player) => player.SP.Subscribe(sp => richText.Text = $"{sp}").AddTo(this);
}
