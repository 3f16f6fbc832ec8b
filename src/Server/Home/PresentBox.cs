using Server.State;

namespace Server.Home;

/// <summary>A player's presents, the newest first.</summary>
internal sealed class PresentBox : IDocument
{
    public static string Name => "presents";

    public int LastId { get; set; }

    /// <summary>The last present before the clock went back.</summary>
    public int? LastBeforeReturn { get; set; }

    public List<Present> Waiting { get; init; } = [];

    /// <summary>They come back where only the clock was ahead.</summary>
    public List<Present> Expired { get; init; } = [];

    public List<Present> History { get; init; } = [];
}
