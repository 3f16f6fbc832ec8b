using Server.State;

namespace Server.Home;

/// <summary>A player's presents, the newest first.</summary>
internal sealed class PresentBox : IDocument
{
    public static string Name => "presents";

    public int LastId { get; set; }

    /// <summary>The last present that had arrived when the clock was last set back; none where it never was.</summary>
    public int? LastBeforeSetback { get; set; }

    public List<Present> Waiting { get; init; } = [];

    /// <summary>They come back where only the clock was ahead.</summary>
    public List<Present> Expired { get; init; } = [];

    public List<Present> History { get; init; } = [];
}
