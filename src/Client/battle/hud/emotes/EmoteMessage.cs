using Engine;

namespace Game.Battle;

/// <summary>The balloon in which a player's emotes appear.</summary>
public sealed class EmoteMessage : UnfoldingMessage
{
    private const float SHOW_DURATION = 0.3f;
    private const float StaySeconds = 3;

    public static string TermOf(int emoteId) => $"Emote/Emote{emoteId}";

    /// <summary>An emote that this game does not know is not shown.</summary>
    public void ShowMessage(int emoteId)
    {
        if (Localization.Find(TermOf(emoteId)) is { } words)
            ShowMessage(words);
    }

    public void ShowMessage(string emoteString)
    {
        SoundUtils.PlaySE.Emote();
        Unfold(emoteString, SHOW_DURATION, StaySeconds);
    }
}
