using Brannock.ScreenManagement;
using Requests;

/// <summary>What the <see cref="BattleCommonRewardDialog"/> tells of: the running battle, or a practice or puzzle that the player may begin.</summary>
public sealed class BattleCommonRewardDialogData
{
    public const string Key = "reward_data";

    public BattleProfileData.BattleData? BattleReceiveData { get; private init; }

    public SoloListData? ListData { get; private init; }

    public static ScreenData CreateScreenData(BattleProfileData.BattleData? data) => new BattleCommonRewardDialogData { BattleReceiveData = data }.ToScreenData();

    public static ScreenData CreateScreenData(SoloListData data) => new BattleCommonRewardDialogData { ListData = data }.ToScreenData();

    private ScreenData ToScreenData()
    {
        var data = new ScreenData();
        data.SetValue(Key, this);
        return data;
    }
}
