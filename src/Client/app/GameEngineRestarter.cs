using System.Collections;
using Brannock.Network;
using Brannock.Network.Http;
using Engine;

/// <summary>Starts the game anew inside the same program: it learns again who the player is, and goes to the server as that one.</summary>
public static class GameEngineRestarter
{
    public static EngineRestartType CurrentRestartType { get; private set; }

    public static void Restart(EngineRestartType restartType)
    {
        Log.Info($"[GameEngineRestarter]: Restart:: restartType:{restartType}");
        CurrentRestartType = restartType;
        if (Stage.Current.FindComponent<NetworkManager>() is { } network)
            network.StartTask(Begin(network));
    }

    private static IEnumerator Begin(NetworkManager network)
    {
        GameDatabase.LoadLocalSettings();
        ClientIdHelper.LoadClientId();
        yield return network.Initialize(ClientIdHelper.ClientId, new GameNetworkConfigFactory());
    }
}
