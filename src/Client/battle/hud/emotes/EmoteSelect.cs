/*
 * Blocks raycasts on the battle HUD while it is open, and closes after a choice or a touch beside
 * the buttons. onStart gives each button a callback that passes its emote to Send and then hides
 * the selection. Send checks and raises the count of used emotes in the shared battle data.
 */
using Brannock.UI;
using Engine;

namespace Game.Battle;

/// <summary>Lets the player send an emote, a few in each turn. Their own balloon shows when the server relays it.</summary>
public sealed class EmoteSelect : UIBase, IPointerDownHandler
{
    [Fill] private List<EmoteButton> EmoteButtons = [];

    public override void Show(bool value)
    {
        BattleUI.Instance!.SetBlockRaycast(true);
        SetActive(true);
    }

    public override void Hide(bool value)
    {
        // The block is lifted a frame later, so that the closing touch does not also reach the
        // HUD.
        BattleUI.Instance!.SetBlockRaycastNextFrame(false);
        SetActive(false);
        Stage.Current.Service<PointerSystem>().Settle();
    }

    /// <summary>A touch beside the buttons.</summary>
    void IPointerDownHandler.PointerDown(PointerEvent pointer) => Hide(true);

    protected override void onStart()
    {
        foreach (var button in EmoteButtons)
        {
            button.SetClickCallback(() =>
            {
                Send(button.EmoteId);
                Hide(true);
            });
        }
    }

    private static void Send(int emoteId)
    {
        var used = BattleManager.SharedData!.EmoteUsed;
        // Past the limit only the alert appears; nothing is sent or counted.
        if (!used.IsEmote)
        {
            var hud = BattleUI.Instance!;
            hud.AlertMessage.ShowMessage(Localization.Format("Battle/Battle_emote_used_max", BattleSettings.Instance!.EmoteUsedCount));
            return;
        }

        RequestBuilder.Battle?.Emote(emoteId);
        used.AddCount(1);
    }
}
