using Server;

namespace Desktop.Driving;

/// <summary>What steps ask of the game beyond the pointer and the keys.</summary>
internal interface IDrivenGame
{
    string PictureFolder { get; }

    /// <summary>None where the game plays on another one.</summary>
    GameServer? Server { get; }

    /// <summary>Opens a screen or dialog by name with its sample data; answers what kept it from doing so.</summary>
    string? OpenScreen(string name);

    void Quit();
}
