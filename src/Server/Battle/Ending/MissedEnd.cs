/*
 * Builds a message in Japanese and English from what a stored battle holds for one seat. Tell
 * joins up to three sentences: the last line of the battle log if there is a playthrough, the
 * outcome, and after a defeat with ranking data the cost, which TellCost words. The results are
 * read by key in the JSON shape that Settlement and Ladder write, so a key renamed there must be
 * renamed here.
 */
using System.Text.Json.Nodes;
using Server.Battle.Rules;
using Server.Battle.Wire;

namespace Server.Battle;

/// <summary>Tells a player whose battle has ended without them why it did, and what that has cost them.</summary>
internal static class MissedEnd
{
    /// <param name="play">None where today's rules cannot play the battle again.</param>
    public static Phrase Tell(StoredBattle battle, Playthrough? play, Seat seat)
    {
        if (battle.Results?[seat.Key] is not { } result)
            return new("ルールが変わり、つづけられなくなりました。勝敗はつきません。", "The rules have changed, so it could not go on. It counts for nobody.");
        var outcome = (BattleResult)(int)result["result"]!;
        List<Phrase> sentences =
        [
            outcome switch
            {
                BattleResult.Win => new("あなたの勝ちです。", "You have won."),
                BattleResult.Lose => new("あなたの負けです。", "You have lost."),
                BattleResult.Draw => new("引き分けです。", "It is a draw."),
            },
        ];
        if (play is not null)
            sentences.Insert(0, new BattleLog(battle.Match, play).Of(play.Moments.Count - 1)[^1].ForDialog(seat, battle.Match.OpponentOf(seat)));
        if (outcome == BattleResult.Lose && result["ranking"] is { } ranking)
            sentences.Add(TellCost(ranking));
        return new(string.Join('\n', sentences.Select(sentence => sentence.Japanese)), string.Join('\n', sentences.Select(sentence => sentence.English)));
    }

    private static Phrase TellCost(JsonNode ranking)
    {
        var rank = ranking["rank"]!;
        // A fall has to be ruled out first: it leaves two entries in the detail, and the first
        // shows the filled gauge of the old rank.
        if (!JsonNode.DeepEquals(rank["before_rank"], rank["current_rank"]))
            return new("ランクが下がりました。", "It has lowered your rank.");
        if (ranking["rating_point"] is { } rating)
            return new($"レートポイントが{rating["before"]}から{rating["current"]}になりました。", $"Your rating points went from {rating["before"]} to {rating["current"]}.");
        var losses = rank["detail"]![0]!["loss"]!;
        // With a requirement of 5 and 4 losses, 1 is left. A requirement of 0 means that losses
        // cannot lower the rank, and ends in the first case.
        return ((int)losses["requirement"]! - (int)losses["current"]!) switch
        {
            <= 0 => new("ランクはそのままです。", "Your rank stays as it is."),
            1 => new("あと1敗で降級します。", "One more loss lowers your rank."),
            var left => new($"あと{left}敗で降級します。", $"{left} more losses lower your rank."),
        };
    }
}
