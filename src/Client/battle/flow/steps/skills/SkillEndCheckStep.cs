/*
 * Reads one check message in two parts: if no effect follows, EndSkill brings the owner to rest,
 * and then the units marked IsClose are checked for death. EndSkill takes the first case that fits
 * the SkillOwner, so the order of its cases matters.
 */
using Engine;
using Game.Events;
using Game.Skills;
using Requests;

namespace Game.Battle;

/// <summary>Follows each effect of a skill: those whom it has killed fall, and after the last one its owner comes to rest.</summary>
public sealed class SkillEndCheckStep(BattleEventData data) : BattleStepBase(data)
{
    public void ForceEnd()
    {
        Log.Error("予期せぬ終了処理発生");
        End(null);
    }

    protected override void OnBegin()
    {
        Log.Info("SkillEndCheckStep");
        var message = getData<SkillEndCheckReceiveData>();
        if (message is { HasNext: false, Owner: { } owner })
            EndSkill(new SkillOwner(owner));
        if (message.Units is null)
        {
            Log.Error("Unitsがnullです");
            ForceEnd();
            // ForceEnd does not leave this method, so without the return the loop would run over
            // null.
            return;
        }

        foreach (var unit in message.Units.Where(unit => unit.IsClose))
            getArea(unit.UserId)?.GetSquare(unit.FieldPosition)?.Unit?.CheckDead();
    }

    protected override void Answer(BattleEventBase? stepEvent) => RequestBuilder.Battle?.SimpleMessage(SendActionCode, true, true);

    private static void EndSkill(SkillOwner owner)
    {
        switch (owner)
        {
            // Area is not null here, because a board is found only through it.
            case { ShieldBoard: { } board }:
                board.InactiveSkill();
                owner.Area!.ShieldBoardController.UpdateCurrentShiled();
                break;
            case { IsShield: true }:
                Log.Error($"指定されたShieldIdが存在しません ShieldId={owner.Record.CardIndex}");
                break;
            // Stands before the unit cases because a waiting unit fills Unit too, and would
            // otherwise be marked as having acted.
            case { IsPlacingArea: true }:
                owner.Area!.PlacingArea.InactiveOpenSkillEffect();
                break;
            case { Unit: null }:
                Log.Error($"エリアから対象のユニットが見つかりません {owner.Record.CardIndex}");
                break;
            case { Skill: null }:
                Log.Error($"指定されたSkillが存在しません SkillId={owner.Record.SkillId}");
                break;
            // A unit's skill of another type fits no case, so the unit's action state stays
            // untouched.
            case { Unit: { } unit, Skill.Type: SkillType.Action }:
                unit.SetCardData("is_action_end", true);
                unit.CheckActionEnd();
                break;
        }
    }
}
