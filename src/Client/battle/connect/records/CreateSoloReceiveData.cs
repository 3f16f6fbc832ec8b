using Game.Instruction;
using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>A new room for a battle against the server.</summary>
public sealed class CreateSoloReceiveData : RoomTicket
{
    /// <summary>1 when the player brings a deck of their own.</summary>
    [JsonProperty("deck_select")]
    public int DeckSelect { get; set; }

    /// <summary>The lesson that goes with the battle, if there is one.</summary>
    [JsonProperty("instructions")]
    public InstructionData[]? Instructions { get; set; }
}
