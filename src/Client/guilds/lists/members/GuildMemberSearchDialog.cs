/*
 * Loads players, shows them as rows and carries out confirmed actions on them. A subclass names
 * the address and maps its buttons to Ask or AskToDrop. Ask puts the question, sends the request,
 * edits userList in memory and draws the rows again; a refusal goes to ReloadAfter, which fetches
 * the list anew if it concerns what others did.
 */
using Brannock.AdvScroll;
using Engine;
using Game.Guilds;
using Requests.Http;

/// <summary>Players on whom a guild's administrators decide.</summary>
public abstract class GuildMemberSearchDialog : GuildRowsDialog
{
    /// <summary>
    /// Null while no list has come. Edits work directly on it and show only after
    /// OnScrollerRefresh.
    /// </summary>
    protected List<GuildMember>? userList;

    [Fill]
    private GuildMemberScrollItemUpdater.Mode mode;

    protected abstract string ListUrl { get; }

    protected override string MissingListMessage => "[GuildMemberSearchDialog]: ユーザーリストがNullです";

    protected virtual void OnItemClickCallback(GuildMemberItem item)
    {
    }

    protected abstract void OnItemButtonCallback(GuildMemberItem item, GuildMemberScrollItemButtonHelper.ButtonType type);

    /// <summary>
    /// User is the player's own entry, or null where the list does not hold them; the management
    /// buttons then stay disabled.
    /// </summary>
    protected override AdvScrollData? MakeScrollData() => userList is null ? null : new GuildMemberScrollItemData(userList)
    {
        Mode = mode,
        User = userList.Find(user => user.IsSelf),
        ClickCallback = OnItemClickCallback,
        ClickButtonCallback = OnItemButtonCallback,
    };

    protected override void LoadRows(bool isFollowing) => GuildUtil.GuildCommonRequest<GuildMemberSearchResponse>(
        ListUrl,
        answer =>
        {
            // Players are matched by OpenId with those on show. An answer without users sets the
            // list to null.
            userList = Arrange(userList, answer?.Users, user => user.OpenId);
            ShowLoaded();
        },
        _ => FinishLoading(),
        isMask: !isFollowing,
        owner: this);

    /// <summary>Asks, makes the call for this player, lets the list be edited and shows it.</summary>
    protected void Ask<T>(GuildMember user, string title, string question, Func<string, string> url, Action<T?> edit, bool isDangerous = false)
        where T : class
        => GuildUtil.Ask(title, question, user.Name, () => GuildUtil.GuildCommonRequest<T>(
            url(user.OpenId ?? ""),
            answer =>
            {
                // The edit comes first because the refresh builds its rows from userList. It also
                // runs when the answer has no payload, so an edit must cope with null.
                edit(answer);
                OnScrollerRefresh();
            },
            ReloadAfter,
            owner: this),
            isDangerous: isDangerous);

    /// <summary>
    /// The row goes only after the server has confirmed; a refusal leaves the list unedited.
    /// </summary>
    protected void AskToDrop(GuildMember user, string title, string question, Func<string, string> url, bool isDangerous = false) =>
        Ask<EmptyPayload>(user, title, question, url, _ => userList?.Remove(user), isDangerous);
}
