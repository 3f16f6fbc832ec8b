namespace Game.Battle;

/// <summary>A player for a test battle who brings one of their own decks.</summary>
public sealed record OldPlayerData(string ID, string Name, PlayerControl Control)
{
    public int SelectedDeck { get; set; }
}
