/*
 * Loads guilds from the address that a subclass names and carries out what the buttons of their
 * rows ask for. LoadRows stores the list and ends in ShowLoaded, and MakeScrollData passes it to
 * the scroller with the mode and the callbacks. Subclasses map a button either to AskToJoin, which
 * closes the dialog on success, or to AskToDrop, which takes out the row without another fetch.
 */
using Brannock.AdvScroll;
using Engine;
using Game.Guilds;
using Requests.Http;

/// <summary>Guilds for a player who has none.</summary>
public abstract class GuildListDialog : GuildRowsDialog
{
    /// <summary>
    /// Null while no list has come; MakeScrollData then returns null and the base shows its empty
    /// message.
    /// </summary>
    protected List<Guild>? guildList;

    [Fill]
    private GuildScrollItemUpdater.Mode mode;

    protected abstract string ListUrl { get; }

    protected override string MissingListMessage => "[GuildSearchDialog]: ギルドリストがNullです";

    protected virtual void OnItemClickCallback(GuildItem item)
    {
    }

    protected abstract void OnItemButtonCallback(GuildItem item, GuildScrollItemButtonHelper.ButtonType type);

    protected override AdvScrollData? MakeScrollData() =>
        guildList is null ? null : new GuildScrollItemData(guildList) { Mode = mode, ClickCallback = OnItemClickCallback, ClickButtonCallback = OnItemButtonCallback };

    /// <summary>
    /// A failure also finishes loading, so that the coroutine waiting for IsReady in the base can
    /// go on.
    /// </summary>
    protected override void LoadRows(bool isFollowing) => GuildUtil.GuildCommonRequest<GuildListResponse>(
        ListUrl,
        answer =>
        {
            // Guilds are matched by id with those on show. An answer without guilds gives null and
            // so discards the old list.
            guildList = Arrange(guildList, answer?.Guilds?.Select(guild => new Guild(guild)), guild => guild.GuildId);
            ShowLoaded();
        },
        _ => FinishLoading(),
        isMask: !isFollowing,
        owner: this);

    /// <summary>An answer without a payload says that the guild has still to decide.</summary>
    protected void AskToJoin(Guild guild, string title, string question, string url) =>
        GuildUtil.Ask(title, question, guild.Name, () => GuildUtil.GuildCommonRequest<GuildSuccessBase>(url, answer =>
        {
            if (answer is null)
                GuildUtil.Tell(title, "Guild/request_filed");
            else
                GameDatabase.Player.SetGuildId(answer.GuildId);
            // Reached in both cases, so the opener hears yes for a filed request as well as for an
            // actual entry.
            DialogClose(DialogResult.Yes, null);
        }, ReloadAfter));

    protected void AskToDrop(Guild guild, string title, string question, string url) =>
        GuildUtil.Ask(title, question, guild.Name, () => GuildUtil.GuildCommonRequest<EmptyPayload>(url, _ => Drop(guild), ReloadAfter, owner: this));

    private void Drop(Guild guild)
    {
        // Compares ids and not objects, since a fetch in the meantime may have put new Guild
        // objects in the list.
        guildList?.RemoveAll(listed => listed.GuildId == guild.GuildId);
        OnScrollerRefresh();
    }
}
