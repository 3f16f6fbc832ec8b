/*
 * Connects a player's row with the scroll data. Setup wires the taps once per row, and each update
 * stores the new data, fills the row and then judges its buttons again. The handlers read the data
 * and the row's member at the time of the tap, so they act on whoever the row shows by then.
 */
using Brannock.AdvScroll;
using Engine;

namespace Game.Guilds;

/// <summary>Binds a player's row. A tap beside its buttons opens their profile.</summary>
public sealed class GuildMemberScrollItemUpdater : AdvScrollUpdaterBase
{
    private GuildMemberScrollItemData data;

    [Fill]
    private GuildMemberItem guildMemberItem;

    [Fill]
    private GuildMemberScrollItemButtonHelper? itemButton;

    public enum Mode
    {
        None = 0,
        Management = 1,
        Scout = 2,
        Scouting = 3,
        Request = 4,
    }

    protected override void onSetup(int index, AdvScrollData scrollData)
    {
        // Setup is called from each update, and the button helper's event would otherwise gain a
        // handler every time.
        if (isSetupCompleted)
            return;
        isSetupCompleted = true;
        // Needed before the buttons are set up, since their mode, viewer and member come from it.
        data = (GuildMemberScrollItemData)scrollData;
        guildMemberItem.SetClickCallback(OpenProfile);
        itemButton?.OnSetupButtons(data.Mode, data.User, data.GetData<GuildMember>(index)!);
        itemButton?.SetClickCallback(type => data.ClickButtonCallback?.Invoke(guildMemberItem, type));
    }

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        onSetup(index, scrollData);
        data = (GuildMemberScrollItemData)scrollData;
        guildMemberItem.OnUpdateItem(data.GetData<GuildMember>(index)!, null);
        // Has to come after OnUpdateItem, which sets User. Roles may have been edited since the
        // last update, so the buttons are judged afresh.
        itemButton?.OnUpdateButtons(data.Mode, data.User, guildMemberItem.User);
    }

    private void OpenProfile()
    {
        data.ClickCallback?.Invoke(guildMemberItem);
        Brannock.UI.Profile.Open(guildMemberItem.User.OpenId);
    }
}
