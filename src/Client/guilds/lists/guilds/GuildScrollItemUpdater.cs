/*
 * Connects a guild's row with the scroll data. Setup wires the taps once, and each update stores
 * the current data and fills the row again. The handlers look up data and guild only when tapped,
 * so they stay right after the row was bound to another guild.
 */
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Engine;

namespace Game.Guilds;

/// <summary>Binds a guild's row. A tap beside its buttons opens the guild's page.</summary>
public sealed class GuildScrollItemUpdater : AdvScrollUpdaterBase
{
    private GuildScrollItemData data;

    [Fill]
    private GuildItem guildItem;

    [Fill]
    private GuildScrollItemButtonHelper? itemButton;

    public enum Mode
    {
        None = 0,
        Join = 1,
        Scouted = 2,
        Applied = 3,
    }

    protected override void onSetup(int index, AdvScrollData scrollData)
    {
        // onUpdate calls setup each time; without this check the button helper would collect
        // another handler per update.
        if (isSetupCompleted)
            return;
        isSetupCompleted = true;
        guildItem.SetClickCallback(OpenGuild);
        // Reads the argument, as the data field is not set yet at this point. Updates do not
        // repeat this step, so a row keeps the buttons of the mode it was first set up with.
        itemButton?.UpdateDisplayButtons(((GuildScrollItemData)scrollData).Mode);
        itemButton?.SetClickCallback(type => data.ClickButtonCallback?.Invoke(guildItem, type));
    }

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        onSetup(index, scrollData);
        data = (GuildScrollItemData)scrollData;
        guildItem.OnUpdateItem(data.GetData<Guild>(index)!, null);
    }

    private void OpenGuild()
    {
        data.ClickCallback?.Invoke(guildItem);
        ScreenManager.Main?.DisplayDialog("GuildInfoDialog", ScreenData.Of(("guild_id", guildItem.Guild.GuildId)), ScreenOption.OnScreen, answer =>
        {
            // Yes with "error" is how the guild's page reports a refusal, after it has closed
            // itself.
            if (answer.GetDialogResult() is { Result: DialogResult.Yes, Data: { } said } && said.GetValue<bool>("error"))
                GuildUtil.ErrorGuildIDNotFound(true, false);
        });
    }
}
