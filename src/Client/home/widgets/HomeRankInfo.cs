/*
 * Fills the rank panel from GameDatabase.Player each time DisplayInfo is called. The rank grade
 * decides whether rating or battle points are visible, and a new emblem replaces the last one.
 */
using System.Globalization;
using Brannock.UI;
using Engine;

/// <summary>Where the player stands in this season's ranked battles.</summary>
public sealed class HomeRankInfo : Component
{
    [Fill]
    private Label SeasonTitleText;

    /// <summary>The rating points, which only diamond players have.</summary>
    [Fill]
    private Label RpText;

    /// <summary>The battle points of everybody else.</summary>
    [Fill]
    private Label BpText;

    [Fill]
    private Label WinText;

    [Fill]
    private Label LoseText;

    [Fill]
    private Picture RPImage;

    [Fill]
    private Picture BPImage;

    [Fill]
    private RankEmblem EmblemTemplate;

    [Fill]
    private Transform EmblemTransform;

    private int rankGrade;
    private RankEmblem? emblem;

    /// <summary>
    /// Goes by the grade that DisplayInfo stored last, which is why that method sets rankGrade
    /// before it switches the labels.
    /// </summary>
    public bool IsDiamond => rankGrade == (int)RankGrade.DIAMOND;

    public void DisplayInfo(string? season)
    {
        var player = GameDatabase.Player;
        rankGrade = player.RankGrade;
        SeasonTitleText.Text = season ?? "";
        RpText.Text = player.CurrentRp.ToString(CultureInfo.InvariantCulture);
        BpText.Text = player.CurrentBp.ToString(CultureInfo.InvariantCulture);
        RpText.SceneObject.SetActive(IsDiamond);
        RPImage.SceneObject.SetActive(IsDiamond);
        BpText.SceneObject.SetActive(!IsDiamond);
        BPImage.SceneObject.SetActive(!IsDiamond);
        // A requirement of zero stands for the highest rank. Otherwise the wins still missing are
        // shown: 5 required and 3 won gives 2.
        WinText.Text = player.WinRequirement == 0
            ? Localization.Get("HOME/highest_rank")
            : Localization.Format("HOME/HOME_4", player.WinRequirement - player.WinCurrent);
        // Zero means that no demotion is possible; otherwise this is the number of losses still
        // left.
        LoseText.Text = player.LoseRequirement == 0
            ? Localization.Get("HOME/no_demotion")
            : Localization.Format("HOME/HOME_5", player.LoseRequirement - player.LoseCurrent);
        // Without this, each call would leave one more emblem under EmblemTransform.
        if (emblem.Exists())
            emblem.SceneObject.Destroy();
        emblem = GameUtility.MakeClone(EmblemTemplate, EmblemTransform)!;
        emblem.Setup(rankGrade, player.RankLevel);
    }
}
