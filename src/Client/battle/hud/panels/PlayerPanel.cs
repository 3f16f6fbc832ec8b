using Brannock.UI;
using Engine;

namespace Game.Battle;

/// <summary>All that the HUD shows of one side: plate, life, SP, elements, card windows and emotes.</summary>
public sealed class PlayerPanel : Component
{
    [Fill] public SPText SpText;
    [Fill] public SpBallController SpBallController;
    [Fill] public List<ElementController> ElementButtonList = [];
    [Fill] public PlayerLife PlayerLife;
    [Fill] public SlideWindowController SlideWindows;
    [Fill] public EmoteMessage Emote;
    [Fill] public Picture PlateImage;
    [Fill] public ButtonBase ShowProfileButton;
    [Fill] public SceneObject PlateBaseObject, Sp;

    [Fill] private Label nameText;

    /// <summary>Shines while a unit of this side has its turn.</summary>
    [Fill] private SceneObject turnLight;

    /// <summary>Holds this side's part of the <see cref="AllParameterDisplay"/>.</summary>
    [Fill] private SceneObject parameterGroups;

    private PlayerArea? area;

    public string PlayerName => nameText.Text;

    /// <summary>One for each tile.</summary>
    public List<ParameterGroup> ParameterGroupList => parameterGroups.GetComponentsBelow<ParameterGroup>(true);

    /// <summary>Follows a player from now on, whose area the field must know already.</summary>
    public void Initialize(IBattlePlayer player)
    {
        area = BattleManager.Instance!.BattleArea.GetPlayerArea(player.PlayerBattleId);
        nameText.Text = player.Name;
        GameUtility.LoadPlateSprite(player.Profile.PlateId, PlateImage.Expect());
        SpText.Initialize(player);
        SpBallController.Initialize(player);
        PlayerLife.Initialize(player);
        SlideWindows.Initialize(player);
        foreach (var element in ElementButtonList)
            element.Initialize(player);
        if (player.IsNpc)
            ShowProfileButton.Disable();
        else
            ShowProfileButton.SetClickCallback(() => BattleUI.Instance!.ShowProfile(player.Profile));
    }

    /// <summary>A unit loses its mark as its skill begins; the light stays until the other side acts or the turn ends.</summary>
    protected override void OnUpdated()
    {
        if (area is null)
            return;
        var battle = BattleManager.Instance!;
        var field = battle.BattleArea;
        var isOver = battle.CurrentFlowState.Value is BattleFlowState.End or BattleFlowState.SetSummon || battle.CurrentStep is BattleResultStep;
        if (isOver || IsActing(area == field.MyArea ? field.OpponentArea : field.MyArea))
            turnLight.SetActive(false);
        else if (IsActing(area))
            turnLight.SetActive(true);
    }

    private static bool IsActing(PlayerArea side) => side.SquareList.Exists(static tile => tile.Unit is { ActionState.Value: not UnitActionState.None });
}
