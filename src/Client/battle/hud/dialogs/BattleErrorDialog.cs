using Brannock.ScreenManagement;
using Engine;

namespace Game.Battle;

/// <summary>Tells of a trouble with the battle. Its one button works once; what that leads to ends the dialog.</summary>
public sealed class BattleErrorDialog : CommonDialog
{
    [Fill] private BattleButton titleButton;

    /// <summary>Without a name and an action of its own the button leads back to the title.</summary>
    public static ScreenData CreateBattleErrorDialogData(string title, string desc, string? buttonName = null, Action? callback = null)
    {
        var data = new ScreenData();
        data.SetValue("CommonDialogData", new BattleErrorDialogData
        {
            Title = title,
            Description = desc,
            ButtonName = string.IsNullOrEmpty(buttonName) ? Localization.Get("Common/common_190") : buttonName,
            Callback = callback ?? BattleManager.LeaveToTop,
        });
        return data;
    }

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        if (screenData.GetValue<BattleErrorDialogData>("CommonDialogData") is not { } data)
            return;
        titleButton.SetText(data.ButtonName);
        titleButton.SetClickCallback(() =>
        {
            titleButton.Disable(UIManager.Mode);
            data.Callback?.Invoke();
        }, IsRemoveAll: true);
    }

    public sealed class BattleErrorDialogData : CommonDialogData
    {
        public string ButtonName { get; set; } = "";

        public Action? Callback { get; set; }
    }
}
