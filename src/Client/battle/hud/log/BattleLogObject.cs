using System.Text;
using Brannock.UI;
using Engine;
using Requests;

namespace Game.Battle;

/// <summary>A row of the log. The server writes one line for both players; the row puts in the words and colours of the own side.</summary>
public sealed class BattleLogObject : UIBase
{
    [Fill] private Label descText;
    [Fill] private Color colorSelf = new(0, 0, 1), colorOpponent = new(1, 0, 0);

    public int Index { get; private set; }

    public void Initialized(BattleLogData line)
    {
        Index = line.Index;
        var players = BattleManager.Instance!.Players;
        descText.Text = TextOf(line, players.Self.Key, players.Opponent.Key);
    }

    /// <summary>Only the line itself may carry markup: what is put into it can be a player's name.</summary>
    private string TextOf(BattleLogData line, string selfKey, string opponentKey) => new StringBuilder(line.Message?.Text)
        .Replace($"[leader_user_id{selfKey}]", Localization.Get("Common/common_225"))
        .Replace($"[leader_user_id{opponentKey}]", Localization.Get("Common/common_226"))
        .Replace($"<color=[user_id{selfKey}]>", ColorTag(colorSelf))
        .Replace($"<color=[user_id{opponentKey}]>", ColorTag(colorOpponent))
        .Replace("[text_self]", Label.Escape(line.ReplaceText?.GetValueOrDefault(selfKey) ?? ""))
        .Replace("[text_opponent]", Label.Escape(line.ReplaceText?.LastOrDefault(entry => entry.Key != selfKey).Value ?? ""))
        .ToString();

    private static string ColorTag(Color color) => $"<color=#{ToByte(color.R):X2}{ToByte(color.G):X2}{ToByte(color.B):X2}>";

    private static int ToByte(float channel) => (int)MathF.Round(channel * byte.MaxValue);
}
