namespace Desktop.Driving;

/// <summary>What steps ask of the game beyond the pointer and the keys.</summary>
internal interface IDrivenGame
{
    string PictureFolder { get; }

    /// <summary>Opens a screen or dialog by name with its sample data; answers what kept it from doing so.</summary>
    string? OpenScreen(string name);

    /// <summary>Sets a fault on the game's own server; answers what is wrong with the words.</summary>
    string? SetFault(string words);

    /// <summary>The paths that the game's own server has seen since the last call.</summary>
    IEnumerable<string> TakeRequests();

    void Quit();
}
