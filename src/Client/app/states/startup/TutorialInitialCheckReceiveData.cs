using Newtonsoft.Json;

namespace Requests.Http;

/// <summary>Which first lessons the player has still to take.</summary>
public sealed class TutorialInitialCheckReceiveData
{
    [JsonProperty("state")]
    public Game.States.TutorialState State { get; set; }

    [JsonProperty("tutorial_id")]
    public int TutoriaiId { get; set; }
}
