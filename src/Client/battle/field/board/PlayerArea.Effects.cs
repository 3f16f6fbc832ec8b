using System.Numerics;
using Brannock.Effect;
using Engine;
using Game.Cards;
using Game.Const;
using Game.Skills;

namespace Game.Battle;

// What plays over a half of the field: cut-ins, cards that leave, SP on its way and the end of the player.
public sealed partial class PlayerArea
{
    private SkillCutin? currentCutin;

    [Fill]
    public Transform SkillCutinParentButtom { get; set; }

    [Fill]
    public CardCemeteryEffectController CemeteryEffect { get; set; }

    [Fill]
    public LeaderBreakEffectController LeaderBreakEffectController { get; set; }

    private static BattleCameraManager Cameras => BattleCameraManager.Instance!;

    public void PlayLeaderBreakEffect(Action? callback) => LeaderBreakEffectController.Play(this, callback);

    public void PlayToCemeteryEffectBy3D(Vector3 pos3D, Action? callback) => CemeteryEffect.PlayToCemetery(Cameras.FieldToUIEffect(pos3D), callback);

    public void PlayToDeckEffectBy3D(Vector3 pos3D, Action? callback) => CemeteryEffect.PlayToCemeteryToDeck(Cameras.FieldToUIEffect(pos3D), callback);

    public void PlayCemeteryEffectByPlacingArea(Action? callback) => CemeteryEffect.PlayToCemetery(PlacingArea.Transform.Position, callback);

    /// <summary>Shows which skill begins; see <see cref="SkillCutin.Setup(ICard, Skill, bool, Action?)"/> for the pause and the callback.</summary>
    public void PlaySkillCutin(ICard card, Skill skill, Transform parent, bool isSelf, bool isPause, Action? callback) =>
        PlayCutin(isSelf ? EffectNameConst.Battle.SkillCutinSelf : EffectNameConst.Battle.SkillCutinOpponent, parent, callback,
            cutin => cutin.Setup(card, skill, isPause, callback));

    /// <inheritdoc cref="PlaySkillCutin(ICard, Skill, Transform, bool, bool, Action?)"/>
    public void PlaySkillCutin(IShield shield, Skill skill, Transform parent, bool isSelf, bool isPause, Action? callback) =>
        PlayCutin(isSelf ? EffectNameConst.Battle.ShieldSkillCutinSelf : EffectNameConst.Battle.ShieldSkillCutinOpponent, parent, callback,
            cutin => cutin.Setup(shield, skill, isPause, callback));

    public void CloseCutin() => currentCutin?.Close();

    public void UnpauseCutin() => currentCutin?.Unpause();

    /// <summary>Lets the SP of a revival fly to the fallen unit, or back from it.</summary>
    public void PlayReserveRevivalSpEffect(IUnit unit, bool isReturn)
    {
        var panel = SpBallController.NextSpPosition();
        var field = Cameras.FieldToUI(unit.GetEffectTransform(UnitEffectPosition.Middle).Position, panel);
        var (from, to) = isReturn ? (field, panel) : (panel, field);
        var balls = new List<SpEffectBase>();
        for (var i = 0; i < unit.RevivalSp; i++)
            balls.Add(SpEffectBase.Create(BattleUI.Instance!.ReserveRevivalSpEffectPrefab, from));
        SpEffectBase.FlyInTurn(balls, to);
    }

    private void PlayCutin(string effectName, Transform parent, Action? callback, Action<SkillCutin> setup)
    {
        SkillCutin? played = null;
        EffectManager.Instance!.PlayEffect<SkillCutin>(new EffectTransform { Parent = parent }, OnEnd, OnCreate, effectName);

        void OnCreate(SkillCutin? cutin)
        {
            // One whose choice ran out of time is still held.
            CloseCutin();
            currentCutin = played = cutin;
            if (cutin is null)
                callback?.Invoke();
            else
                setup(cutin);
        }

        // The next one may have begun while this one was leaving.
        void OnEnd()
        {
            if (ReferenceEquals(currentCutin, played))
                currentCutin = null;
        }
    }
}
