using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>Lays the SP that a fallen card has cost on it, and lets it fly back to the player when the card leaves.</summary>
public sealed class DeadSpEffectController : Component
{
    private readonly List<SpEffectBase> effectList = [];

    /// <summary>Only the first is used.</summary>
    [Fill]
    private List<LayoutData> layoutList = [];

    [Fill]
    private SpEffectBase deadSpEffectPrefab;

    private IUnit unit;

    private List<Transform> Points => layoutList[0].TransformList;

    public void Initialize(IUnit owner)
    {
        unit = owner;
        Close();
    }

    /// <summary>Lays the marks out, unless the card lives.</summary>
    public void Setup()
    {
        if (unit.IsDead())
            TestSetup();
    }

    /// <summary>Lays the marks out, whatever the card's state.</summary>
    public void TestSetup()
    {
        Close();
        for (var i = 0; i < Math.Min(unit.Master.Level, Points.Count); i++)
            effectList.Add(SpEffectBase.Create(deadSpEffectPrefab, PlaceOf(i)));
    }

    public void Close()
    {
        foreach (var mark in effectList)
            mark.Close();
        effectList.Clear();
    }

    /// <param name="callback">Runs when the last one has landed.</param>
    public void PlaySpBack(Action? callback)
    {
        var panel = BattleManager.Instance!.BattleArea.GetPlayerArea(unit.PlayerBattleId)!.SpBallController;
        SpEffectBase.FlyInTurn(effectList, panel.NextSpPosition()).OnEnd(() => callback?.Invoke());
        // They go back to the pool by themselves, where others may take them.
        effectList.Clear();
        SoundUtils.PlaySE.SpBack();
    }

    public void PlayTest() => PlaySpBack(null);

    /// <summary>The marks lie on the HUD, and follow the card when the view moves.</summary>
    protected override void OnLateUpdated()
    {
        for (var i = 0; i < effectList.Count; i++)
            effectList[i].Transform.Position = PlaceOf(i);
    }

    private Vector3 PlaceOf(int mark) => BattleCameraManager.Instance!.FieldToUI(Points[mark].Position, Vector3.Zero);

    [Fill]
    public sealed class LayoutData
    {
        /// <summary>Where each mark lies.</summary>
        public List<Transform> TransformList { get; set; } = [];
    }
}
