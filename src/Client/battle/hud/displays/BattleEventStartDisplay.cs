/*
 * Turns one reward into an item, registers its picture load with a PictureWait and hands that wait
 * to the base class's Play, along with the stored callback.
 */
using Engine;
using Game.Items;
using Requests;

namespace Game.Battle;

/// <summary>Shows what a special battle is fought for.</summary>
public sealed class BattleEventStartDisplay : OpeningDisplay
{
    [Fill] private RewardItem rewardItem;

    public void Setup(BattleProfileData.RewardData reward, Action? callback)
    {
        this.callback = callback;
        var pictures = new PictureWait();
        var item = new Item(reward);
        item.LoadSprite(pictures.Expect());
        rewardItem.SetItem(item, false);
        Play(pictures);
    }
}
