using Brannock.UI;
using Engine;
using Game.Skills;

namespace Game.Cards;

/// <summary>One skill in words, with a colour that tells when it works.</summary>
public class CardDetailSkill : UIBase
{
    [Fill]
    public Transform? Rect;

    [Fill]
    public VerticalGroup? VerticalLayout;

    [Fill]
    public SizeFitter? ContentSizeFitter;

    [Fill]
    public SceneObject? Header;

    [Fill]
    public Label SkillTypeNameText, SkillNameText, SpNumText, SkillDescriptionText;

    /// <summary>For skills that work on opening, by themselves, in answer, on command, on a shield's breaking, and for all others.</summary>
    [Fill]
    public List<Sprite> BackSpriteList = [];

    [Fill]
    public Picture? BackImage;

    /// <summary>Stands in for the name of the type in a skill that has none: a rank-up.</summary>
    [Fill]
    private SceneObject? namelessTypeMark;

    private int spriteNo;

    public void SetSkillText(Skill skill)
    {
        SetSkillColar(skill);
        SetBackImage();
        SetSkillNameText(skill.Name);
        SetSkillTypeNameText(GameUtility.GetSkillTypeText(skill.Type));
        SetSkillDescriptionText(skill.Description);
        SetSpNumText($"{skill.Cost}");
    }

    public void SetSkillColar(Skill skill) => spriteNo = skill.Type switch
    {
        SkillType.Open => 0,
        SkillType.Start or SkillType.Auto => 1,
        SkillType.Counter or SkillType.Close => 2,
        SkillType.Action => 3,
        SkillType.Break => 4,
        _ => 5,
    };

    public void SetBackImage() => BackImage?.Sprite = BackSpriteList[spriteNo];

    public void SetSkillNameText(string text) => SkillNameText.Text = text;

    public void SetSkillTypeNameText(string text)
    {
        SkillTypeNameText.Text = text;
        namelessTypeMark?.SetActive(text.Length == 0);
    }

    public void SetSkillDescriptionText(string text) => SkillDescriptionText.Text = text;

    public void SetSpNumText(string text) => SpNumText.Text = text;

    public void SetActiveContentSizeFitter(bool value) => ContentSizeFitter?.Enabled = value;

    public void SetActiveVerticalLayout(bool value) => VerticalLayout?.Enabled = value;

    public void SetHeder() => Header?.MoveToFront();
}
