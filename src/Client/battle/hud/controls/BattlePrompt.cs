using Engine;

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
        var hint = hints.Find(static hint => hint.While.IsActive);
        if (hint == shown)
            return;
        shown = hint;
        text.Text = hint is null ? "" : TextOf(hint);
        callLight.SetActive(hint is { IsCall: true });
    }

    private static string TextOf(Hint hint)
    {
        if (hint.SpectatorTerm.Length == 0 || BattleManager.Instance is not { Watching.IsLive: true, Players: var players })
            return Localization.Get(hint.Term);
        return Localization.Format(hint.SpectatorTerm, (hint.IsOfOpponent ? players.Opponent : players.Self).Name);
    }

    [Fill]
    public sealed class Hint
    {
        public SceneObject While { get; set; }

        [Fill(Names = "term")]
        public string Term { get; set; } = "";

        /// <summary>Takes the place of a term that speaks of "you", and has a place for the player's name.</summary>
        [Fill(Names = "term")]
        public string SpectatorTerm { get; set; } = "";

        public bool IsOfOpponent { get; set; }

        public bool IsCall { get; set; }
    }
}
