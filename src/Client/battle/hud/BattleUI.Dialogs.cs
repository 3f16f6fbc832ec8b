using Brannock.ScreenManagement;
using Engine;
using Game.Cards;
using Game.Const;
using Game.Instruction;
using Requests;

namespace Game.Battle;

// The dialogs over the field.
public sealed partial class BattleUI
{
    /// <summary>The latest question about a placing.</summary>
    private static ScreenBase? placingQuestion;

    /// <summary>Asks the player; closing the dialog counts as no.</summary>
    public static ScreenBase? ShowYesNoDailog(string title, string mainText, Action<bool> callback, string dialogName, bool isDangerous = false)
    {
        var data = new ScreenData();
        data.SetValue("title_text", title);
        data.SetValue("main_text", mainText);
        data.SetValue("is_dangerous", isDangerous);
        return Open(dialogName, data, result =>
        {
            if (result is ScreenResultData { Result: "Yes" or "No" or "Close" } answer)
                callback(answer.Result == "Yes");
        });
    }

    /// <summary>Takes back a question about a placing, whose time is over.</summary>
    public static void HideAlertDialog()
    {
        if (placingQuestion.Exists())
            placingQuestion.CloseScreen();
        placingQuestion = null;
    }

    public void ShowGiveupConfirmDailog(Action<bool> callback) => Confirm("Battle/giveup_main", DialogConst.YES_NO_DIALOG, callback, isDangerous: true);

    public void ShowNoCardSetConfirmDailog(Action<bool> callback) =>
        placingQuestion = Confirm("Battle/Battle_no_card_set_confirm", "NoCardSetConfirmDailog", callback);

    public void ShowNamedBattingConfirmDailog(Action<bool> callback) =>
        placingQuestion = Confirm("Battle/Battle_named_battleing_confirm", "NamedBattingConfirmDailog", callback, isDangerous: true);

    public void ShowBattleAreaOverUnit(Action<bool> callback) => placingQuestion = Confirm("Battle/Battle_over_unit_confirm", DialogConst.YES_NO_DIALOG, callback, isDangerous: true);

    public void ShowRevivalLeftConfirm(Action<bool> callback) => placingQuestion = Confirm("Battle/revival_left_confirm", DialogConst.YES_NO_DIALOG, callback, isDangerous: true);

    /// <summary>Gives up if the player confirms it. Nothing can be touched from then on until the result comes.</summary>
    public void CallGiveup() => ShowGiveupConfirmDailog(isYes =>
    {
        // On a connection that has gone meanwhile there is no result to wait for.
        if (!isYes || BattleConnectManager.Channel is not { IsOpen: true })
            return;
        BattleConnectManager.LockInput();
        BattleManager.Givup();
    });

    public void ShowProfile(PlayerProfileData profile)
    {
        var data = new ScreenData();
        data.SetValue("profileData", profile);
        Open("BattleProfileDialog", data);
    }

    /// <param name="card">What is shown first.</param>
    /// <param name="isPager">Whether the player can page on.</param>
    /// <param name="cardList">What they page through; without it, each card of the owner's deck once, with its printed values; spectators get those that all have seen.</param>
    public void ShowCardDetailDialog(ICard card, bool isPager, IReadOnlyList<ICard>? cardList = null)
    {
        var side = InstructionManager.GetBattleSide(card.PlayerBattleId);
        if (!InstructionManager.IsTutorialUICondition(InstructionType.BattleUIUnitSelect, card.Index, (int)side))
            return;
        var isMaster = isPager && cardList is null;
        List<ICard> cards = !isPager ? [card] : [.. cardList ?? DeckOf(card.PlayerBattleId).GetCardsExceptNull().Where(MayBeSeen).DistinctBy(other => other.BaseId)];
        var index = cards.FindIndex(other => other.BaseId == card.BaseId && (isMaster || (other.Index, other.PlayerBattleId) == (card.Index, card.PlayerBattleId)));
        var data = new ScreenData();
        data.SetValue("cards", index < 0 ? [card] : cards);
        data.SetValue("index", Math.Max(index, 0));
        data.SetValue("is_pager", isPager);
        data.SetValue("is_master", isMaster);
        Open(DialogConst.BATTLE_CARD_DETAIL_DIALOG, data);
        InstructionManager.DispatchEvent(new InstructionBattleCardEvent(InstructionPointType.BattleUIUnitSelect, card.Index, side));
    }

    /// <summary>Only the own shields can be paged through: those of the opponent may lie face down.</summary>
    public void ShowShieldDetailDialog(ShieldBoard board, bool isPager)
    {
        var shield = board.Card;
        var side = InstructionManager.GetBattleSide(board.PlayerBattleId);
        if (!InstructionManager.IsTutorialUICondition(InstructionType.BattleUIShieldSelect, shield.Index, (int)side))
            return;
        var data = new ScreenData();
        data.SetValue("shields", isPager ? DeckOf(board.PlayerBattleId).GetShieldsExceptNull() : [shield]);
        data.SetValue("index", isPager ? shield.Index : 0);
        data.SetValue("is_pager", isPager && Battle.Players.IsSelf(board.PlayerBattleId));
        Open(DialogConst.BATTLE_SHIELD_DETAIL_DIALOG, data);
        InstructionManager.DispatchEvent(new InstructionBattleShieldEvent(shield.Index, side));
    }

    private static void ShowInformation() => Open("InformationDialog2", null);

    private static bool MayBeSeen(ICard card) => !Battle.Watching.IsLive || card.Condition != CardCondition.InDeck;

    private static Deck DeckOf(int playerId) => Battle.Players.PlayerById(playerId)!.CurrentDeck;

    private static ScreenBase? Confirm(string term, string dialogName, Action<bool> callback, bool isDangerous = false) =>
        ShowYesNoDailog(Localization.Get("System/warring_title"), Localization.Get(term), callback, dialogName, isDangerous);

    private static ScreenBase? Open(string dialogName, ScreenData? data, Action<ScreenResultBase>? onClosed = null) =>
        ScreenManager.Main?.DisplayDialog(dialogName, data, ScreenOption.OnScreen, onClosed);
}
