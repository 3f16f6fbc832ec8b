/*
 * Supplies units from the object pool, those for tiles under the effect root and the flat ones
 * under the main canvas. Both public methods meet in Create, which parents the unit before binding
 * it to its card.
 */
using Brannock.Effect;
using Brannock.ObjectPool;
using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>Hands out units from the pool.</summary>
public sealed class UnitFactory : SingletonComponent<UnitFactory>
{
    [Fill]
    public Unit UnitPrefab { get; set; }

    [Fill]
    public UnitUI UnitUIPrefab { get; set; }

    /// <summary>A unit for a tile.</summary>
    public static IUnit CreateUnit(ICard card) => Create(Instance!.UnitPrefab, EffectManager.Root.SceneObject, card);

    /// <summary>A flat one, for the placing slot.</summary>
    public static IUnit CreateUnitUI(ICard card) => Create(Instance!.UnitUIPrefab, UIManager.MainCanvas?.SceneObject, card);

    private static IUnit Create(ObjectPoolBase template, SceneObject? parent, ICard card)
    {
        // A unit also counts as an ICard, so without this step one unit could be bound to another
        // instead of to a card.
        if (card is IUnit wrapper)
        {
            Log.Warning("[UnitFactory] IUnitでUnitを生成しようとしました。ICardになるように自動変換を行ないました。");
            card = wrapper.Card;
        }

        var unit = ObjectPoolManager.Instance!.RequestObject<Unit>(template);
        unit.SceneObject.SetParent(parent);
        unit.Initialize(card);
        return unit;
    }
}
