using Brannock.UI;
using Engine;
using Game.Instruction;
using Game.Skills;

namespace Game.Battle;

/// <summary>One entry of the <see cref="ActionSkillSelect"/>. Its object is named after the skill's slot: "Attack", "Rest", "Skill1".</summary>
public sealed class ActionSkillElement : UIBase
{
    [Fill] private ButtonBase normalButton;

    /// <summary>Stands out, for a strike at a shield or at the leader.</summary>
    [Fill] private ButtonBase specialButton;
    [Fill] private Label skillName, costText;
    [Fill] private SceneObject costObject, currentMark;
    [Fill] private Picture icon;

    /// <summary>In the order of <see cref="SkillIndexName"/>; the last one serves all further slots.</summary>
    [Fill] private List<Sprite> iconSprites = [];

    public ActionSkillSelectData SkillData { get; private set; }

    /// <summary>The one of the two that is shown.</summary>
    public ButtonBase Button => SkillData.Skill.IndexName is SkillIndexName.ShieldBreak or SkillIndexName.LeaderBreak ? specialButton : normalButton;

    public void Show(ActionSkillSelectData data)
    {
        SkillData = data;
        var skill = data.Skill;
        SceneObject.Name = $"{skill.IndexName}";
        Show(true);
        normalButton.Show(Button == normalButton);
        specialButton.Show(Button == specialButton);
        Button.SetClickCallback(() => data.SelectCallback(skill), IsRemoveAll: true);
        skillName.Text = skill.Name;
        icon.Sprite = iconSprites[Math.Min((int)skill.IndexName, iconSprites.Count - 1)];
        costObject.SetActive(skill.Cost > 0);
        costText.Text = $"{skill.Cost}";
    }

    public void SetCurrent(bool isCurrent) => currentMark.SetActive(isCurrent);

    public void ShowInfo()
    {
        var detail = BattleUI.Instance!.ActionSkillDetail;
        detail.SetSkillText(SkillData.Skill);
        detail.Show(true);
    }

    /// <summary>A lesson may come to allow the skill while the menu is open.</summary>
    protected override void onUpdate()
    {
        if (InstructionManager.Instance is not { IsRun: true })
            return;
        if (InstructionManager.IsTutorialUICondition(InstructionType.BattleUISkillSelect, SkillData.Skill.Id))
            Button.Enable(UIMode.Secandary);
        else
            Button.Disable(UIMode.Secandary);
    }
}
