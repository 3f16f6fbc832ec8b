using Brannock.UI;
using Engine;
using Game.Instruction;

namespace Game.Battle;

/// <summary>Says at every moment what the battle waits for: the first hint whose control or notice can be seen.</summary>
public sealed class BattlePrompt : Component
{
    [Fill] private Label text;

    /// <summary>Lights up when it is the player who has to act.</summary>
    [Fill] private SceneObject callLight;

    [Fill] private List<Hint> hints = [];

    private Hint? shown;

    protected override void OnUpdated()
    {
        var hint = hints.Find(static hint => hint.Holds);
        if (hint == shown)
            return;
        shown = hint;
        text.Text = hint?.Text ?? "";
        callLight.SetActive(hint is { IsCall: true });
    }

    [Fill]
    public sealed class Hint
    {
        public SceneObject While { get; set; }

        [Fill(Names = "term")]
        public string Term { get; set; } = "";

        public bool IsCall { get; set; }

        /// <summary>Whether the control must also be ready to be pressed.</summary>
        public bool IsReady { get; set; }

        /// <summary>What a lesson must allow for it.</summary>
        public InstructionType Needs { get; set; }

        /// <summary>The side whose unit acts, which spectators know by its name alone.</summary>
        public PlayerPanel? Side { get; set; }

        public string Text => Side is not null && BattleManager.Instance is { Watching.IsLive: true }
            ? Localization.Format("Battle/hint_watched_acts", Side.PlayerName)
            : Localization.Get(Term);

        public bool Holds => While.IsActive && (Needs == default || InstructionManager.IsTutorialUICondition(Needs)) && (!IsReady || While.GetComponent<ButtonBase>() is { IsInteractable: true });
    }
}
