using Server.Economy;
using Server.State;

namespace Server.Home;

/// <summary>The serial codes that a player has used. Each is good once for every player.</summary>
internal sealed class SerialCodes : IDocument
{
    public static string Name => "serial_codes";

    /// <summary>They are no secret: a notice tells them.</summary>
    public static IReadOnlyDictionary<string, Reward[]> All { get; } = new Dictionary<string, Reward[]>
    {
        ["09090909"] = [Reward.PaidCrystals(300)],
        ["12481632"] = [Reward.Box(Items.MoonlightBox), Reward.Keys(2)],
    };

    public SortedSet<string> Used { get; init; } = [];
}
