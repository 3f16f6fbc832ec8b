using System.Collections;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Game.Cards;
using Game.Instruction;
using Game.Skills;
using Requests;

namespace Game.Battle;

/// <summary>
/// The menu of what the acting unit may do; a click on an entry chooses it. The field shows the reach of the current entry, which the arrows
/// move round and round, and which follows the pointer.
/// </summary>
public sealed class ActionSkillSelect : UIBase
{
    private const int OwnPlace = 4;

    private readonly List<ActionSkillElement> skillInfoList = [];
    private readonly PointerHover hover = new();

    [Fill] private ActionSkillElement elementPrefab;

    /// <summary>
    /// Where each action stands, whatever else the unit can do: attack, rest, move and break, and then its own skills. The last place is there only for
    /// those that have a second one.
    /// </summary>
    [Fill] private List<SceneObject> places = [];

    [Fill] private ButtonBase buttonUp, buttonDown;
    [Fill] private Animator animator;

    private List<ActionSkillSelectData> skillSelectList = [];
    private ICard ownerCard;
    private BattleEventCallback<SelectActionSkillEvent>? selectCallback;
    private int current;

    /// <summary>Whether it takes a choice: it is seen, and not closing.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Whether a step waits for its choice, be it open or put away.</summary>
    public bool HasChoice => selectCallback is not null;

    /// <summary>The entries that are shown, in the server's order.</summary>
    public IEnumerable<ActionSkillElement> Elements => skillInfoList.Take(skillSelectList.Count);

    private static BattleUI Hud => BattleUI.Instance!;

    private static BattleArea Field => BattleManager.Instance!.BattleArea;

    public void Setup(ICard card, BattleEventCallback<SelectActionSkillEvent> selectCallback, ActionSKillSelectableData[] selectSkills)
    {
        ownerCard = card;
        this.selectCallback = selectCallback;
        skillSelectList = [.. selectSkills.Select(entry => ActionSkillSelectData.Create(card, entry, skillSelectCallback)).OfType<ActionSkillSelectData>()];
        while (skillInfoList.Count < skillSelectList.Count)
            skillInfoList.Add(GameUtility.MakeClone(elementPrefab, Transform)!);
        var ownSkills = skillSelectList.Select(entry => entry.Skill).Where(skill => CommonPlaceOf(skill) is null).ToList();
        places[^1].SetActive(ownSkills.Count > 1);
        foreach (var (i, element) in skillInfoList.Index())
        {
            if (i < skillSelectList.Count)
            {
                var skill = skillSelectList[i].Skill;
                element.SceneObject.SetParent(places[CommonPlaceOf(skill) ?? Math.Min(OwnPlace + ownSkills.IndexOf(skill), places.Count - 1)]);
                element.Show(skillSelectList[i]);
            }
            else
            {
                element.Hide(true);
            }
        }

        current = 0;
        Open();
    }

    /// <summary>Brings back the menu that was put away.</summary>
    public override void Show(bool value)
    {
        SoundUtils.PlaySE.Ok();
        Open();
    }

    /// <summary>Closes the menu for good: its choice is made or no longer wanted.</summary>
    public override void Hide(bool value)
    {
        selectCallback = null;
        Close();
    }

    /// <summary>Closes the menu while its choice stays open.</summary>
    public void PutAway()
    {
        SoundUtils.PlaySE.Cancel();
        Close();
    }

    protected override void onStart()
    {
        buttonUp.SetClickCallback(() => MoveTo(current - 1));
        buttonDown.SetClickCallback(() => MoveTo(current + 1));
    }

    protected override void onUpdate()
    {
        if (IsOpen && hover.TakeMove() && hover.Find<ActionSkillElement>() is { } element && element != skillInfoList[current])
            MoveTo(skillInfoList.IndexOf(element));
    }

    private static int? CommonPlaceOf(Skill skill) => skill.IndexName switch
    {
        SkillIndexName.Attack => 0,
        SkillIndexName.Rest => 1,
        SkillIndexName.Move => 2,
        SkillIndexName.ShieldBreak or SkillIndexName.LeaderBreak => 3,
        _ => null,
    };

    private void Open()
    {
        // The next unit's turn may come while the menu of the last one is still closing.
        if (ActiveSelf && !IsOpen)
            EndClosingNow();
        SetActive(true);
        IsOpen = true;
        hover.TakeMove();
        MoveTo(current);
    }

    private void Close()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        foreach (var area in Field.PlayerAreaList)
            area.HideTargetBox();
        Hud.ActionSkillDetail.Hide(true);
        animator.SetTrigger("Close");
        StartTask(EndClosing(), whileActive: true);
    }

    private void MoveTo(int index)
    {
        if (!IsOpen || skillSelectList.Count == 0)
            return;
        current = (index + skillSelectList.Count) % skillSelectList.Count;
        foreach (var (i, element) in skillInfoList.Index())
            element.SetCurrent(i == current);
        var row = skillSelectList[current];
        foreach (var area in Field.PlayerAreaList)
            area.ShowTargetBox([.. row.Targets.Where(target => target.UserId == area.PlayerId)]);
        if (row.SelectData.ShowRange)
            Hud.RangeBoxController.Setup(ownerCard, Field.MyArea, Field.OpponentArea, row.Targets);
        else
            Hud.RangeBoxController.Hide();
        if (row.IsInfoButton)
            skillInfoList[current].ShowInfo();
        else
            Hud.ActionSkillDetail.Hide(true);
    }

    private void skillSelectCallback(Skill skill)
    {
        if (!IsOpen || selectCallback is not { } callback)
            return;
        Hud.SetBlockRaycast(true);
        Hide(true);
        callback(new SelectActionSkillEvent(ownerCard, skill));
        InstructionManager.DispatchEvent(new InstructionBattleSkillSelectEvent(skill.Id));
    }

    private IEnumerator EndClosing()
    {
        yield return new WaitForAnimationByTag(animator, "End");
        EndClosingNow();
    }

    private void EndClosingNow()
    {
        Hud.SetBlockRaycastNextFrame(false);
        SetActive(false);
    }
}
