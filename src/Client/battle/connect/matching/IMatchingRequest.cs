using Requests;

namespace Game.Battle.Connect;

/// <summary>One search for an opponent, as the menus see it.</summary>
public interface IMatchingRequest
{
    /// <summary>The player has chosen a deck, and the lobby is being joined.</summary>
    event Action<IMatchingRequest>? OnMatchingStarting;

    /// <summary>The lobby has begun to search.</summary>
    event Action<IMatchingRequest>? OnMatchingStarted;

    event Action<IMatchingRequest, MatchingAbortReason>? OnMatchingAborted;

    /// <summary>An opponent is found; the battle follows a moment later.</summary>
    event Action<IMatchingRequest>? OnMatchingSuccess;

    MatchingType Type { get; }

    /// <summary>Only for showing: it is the lobby that ends a search.</summary>
    TimeSpan Timeout { get; }

    TimeSpan RemaningTime { get; }

    bool IsRunning { get; }

    bool IsError { get; }

    int SelectedDeckId { get; }

    /// <summary>Who was found, as far as the lobby tells.</summary>
    (string Name, int PlateId)? Opponent { get; }
}
