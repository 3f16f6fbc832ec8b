/*
 * Carries a list of guilds to the scroller, with the mode and callbacks that each row's updater
 * reads.
 */
using Brannock.AdvScroll;

namespace Game.Guilds;

public sealed class GuildScrollItemData : AdvScrollData
{
    public GuildScrollItemData(List<Guild> guilds) => SetData(guilds);

    public GuildScrollItemUpdater.Mode Mode { get; init; }

    public Action<GuildItem>? ClickCallback { get; init; }

    public Action<GuildItem, GuildScrollItemButtonHelper.ButtonType>? ClickButtonCallback { get; init; }
}
