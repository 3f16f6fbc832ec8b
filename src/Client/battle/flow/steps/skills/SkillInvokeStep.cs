using Game.Events;
using Game.Skills;
using Requests;

namespace Game.Battle;

/// <summary>Shows one effect of a skill. Its results play side by side, each by a <see cref="SkillStepWorker"/>.</summary>
public sealed class SkillInvokeStep(BattleEventData data) : BattleStepBase(data)
{
    protected override void OnBegin()
    {
        foreach (var tile in Battle.BattleArea.PlayerAreaList.SelectMany(area => area.SquareList))
            tile.Unit?.ChangeActionState(UnitActionState.None);
        if (getData<SkillInvokeReceiveData>().SkillResults is not { Owner: { } ownerRecord, InvokeResult: { } effect } message)
            return;
        var owner = new SkillOwner(ownerRecord);
        foreach (var (player, _, variables) in ByPlayer(message.ChangedVariables))
            player.SetVariables(variables);

        // All are made before any works, so that each measures its change from the same field.
        Work[] workers = [.. (effect.Results ?? []).Select(result => SkillStepWorker.Create(owner, effect, result)).OfType<SkillStepWorker>().Select(Work (worker) => worker.Work)];
        Introduce(owner);
        registerWork(next =>
        {
            Play(effect, workers, next);
            BattleManager.SharedData?.SkillMultiplePlay.SaveData(effect.EffectId);
        });
    }

    protected override void Answer(BattleEventBase? stepEvent) => RequestBuilder.Battle?.InvokeSkillComplete(SendActionCode);

    private void Introduce(SkillOwner owner)
    {
        owner.Player?.SetSP(owner.Record.Sp);
        if (owner is not { Unit: { } unit, Skill: { } skill })
            return;
        unit.Voice?.PlayBySkill(skill.IndexName);
        if (owner.IsPlacingArea)
            return;
        Battle.ChangeFlowState(skill.Type switch
        {
            SkillType.Start => BattleFlowState.ActionStart,
            SkillType.Auto => BattleFlowState.ActionAuto,
            SkillType.Open => BattleFlowState.OpenOpen,
            _ => Battle.CurrentFlowState.Value,
        });
    }

    /// <summary>Under an effect over the whole field the workers start when it strikes; otherwise each unit plays its own.</summary>
    private void Play(SkillInvokeResultData effect, Work[] workers, Action next)
    {
        if (effect.EffectGenre == SkillEffectGenre.Unit)
        {
            RunTogether(workers, next);
            return;
        }

        var (hasPlayed, haveWorked) = (false, false);
        Hud.PlaySkillEffect(effect.EffectId, InThisWork(() => RunTogether(workers, () => GoOn(ref haveWorked))), () => GoOn(ref hasPlayed), effect.EffectGenre);

        void GoOn(ref bool hasEnded)
        {
            hasEnded = true;
            if (hasPlayed && haveWorked)
                next();
        }
    }
}
