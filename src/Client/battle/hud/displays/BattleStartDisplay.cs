using Engine;

namespace Game.Battle;

/// <summary>Presents the two players to each other.</summary>
public sealed class BattleStartDisplay : OpeningDisplay
{
    [Fill] private StartDisplayData self, opponent;
    [Fill] private BattleEventStartDisplay gmDisplayPrefab, treasureDisplayPrefab;

    public void Setup(IBattlePlayer selfPlayer, IBattlePlayer opponentPlayer, Action? callback)
    {
        this.callback = callback;
        var pictures = new PictureWait();
        self.Show(selfPlayer.Profile, hasGauges: true, pictures.Expect());
        opponent.Show(opponentPlayer.Profile, hasGauges: false, pictures.Expect());
        Play(pictures);
    }

    /// <summary>The animation calls this. A battle for a prize shows it next, and that display then reports the end.</summary>
    public void DispatchShowEventDisplay()
    {
        var battle = BattleManager.Instance!;
        var (template, prizes) = battle.ProfileData.GmBattle is { } gm ? (gmDisplayPrefab, gm) : (treasureDisplayPrefab, battle.ProfileData.TreasureBattle);
        if (battle.Watching.IsWatching || prizes?.Rewards is not [{ } reward, ..])
            return;
        GameUtility.MakeClone(template, BattleUI.Instance!.GetLayer(BattleLayerLevelName.Overlay))!.Setup(reward, callback);
        callback = null;
    }

    /// <summary>The animation calls this as it gives way to the field.</summary>
    public void PlayCameraStartAnimation() => BattleCameraManager.Instance?.PlayStartAnimation();
}
