namespace Server.State;

/// <summary>Tells missions, titles and rankings what players do, so that no area has to know them. Listeners run within the work that did the deed.</summary>
internal sealed class Deeds
{
    public event Action<Player, Deed>? Done;

    public void Tell(Player player, Deed deed) => Done?.Invoke(player, deed);
}
