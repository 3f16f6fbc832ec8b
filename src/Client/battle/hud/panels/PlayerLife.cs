using Engine;
using R3;

namespace Game.Battle;

/// <summary>A player's life as a number, which flinches when it changes.</summary>
public sealed class PlayerLife : Component
{
    [Fill] private Label lpText;
    [Fill] private Animator animator;

    public void Initialize(IBattlePlayer player)
    {
        player.Life.Subscribe(life => lpText.Text = $"{life}").AddTo(this);
        player.Life.Skip(1).Subscribe(_ => animator.SetTrigger("Changed")).AddTo(this);
    }
}
