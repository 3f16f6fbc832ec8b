/*
 * Ties an element's two buttons to the player's levels and SP. A click changes the level, sends a
 * ball flying between the SP balls and the element's number, reports to the lessons and rechecks
 * the chosen summon. Initialize must run first, as it sets the player and area that the other
 * methods use; Enabled and Disabled then open and close the buttons for use.
 */
using System.Numerics;
using Brannock.Effect;
using Engine;
using Game.Cards;
using Game.Instruction;
using R3;

namespace Game.Battle;

/// <summary>One element of a player: its level and, on the own side, the buttons that move SP into it and out again during the card set.</summary>
public sealed class ElementController : Component
{
    private const string FlightEffect = "SpMoveEffect2";
    private const float FlightSeconds = 0.3f;

    /// <summary>A lesson's numbers for raising and lowering follow each other, element after element.</summary>
    private const int LessonPointsPerElement = 2;

    [Fill] private Element element;
    [Fill] private ElementButton? up, down;
    [Fill] private ElementText elementText;

    private IBattlePlayer player;
    private PlayerArea area;
    private bool isActive;

    public void Initialize(IBattlePlayer player)
    {
        this.player = player;
        area = BattleManager.Instance!.BattleArea.GetPlayerArea(player.PlayerBattleId)!;
        up?.SetClickCallback(UpClick);
        down?.SetClickCallback(DownClick);
        RegisterForLessons(up, InstructionType.BattleUIUILightUp);
        RegisterForLessons(down, InstructionType.BattleUILightDown);
        elementText.Initialize(player, element);
        player.SP.Subscribe(_ => updateButtonEnabled()).AddTo(this);
    }

    /// <summary>
    /// Hides an inherited member of the same name, so a call through a base type does not arrive
    /// here.
    /// </summary>
    public new void Enabled()
    {
        isActive = true;
        updateButtonEnabled();
    }

    public void Disabled()
    {
        isActive = false;
        updateButtonEnabled();
    }

    private void RegisterForLessons(ElementButton? button, InstructionType typeForLight)
    {
        // The element's number times two is added to the base: an element numbered 3 gets base +
        // 6, for raising and lowering alike.
        if (button is not null)
            InstructionManager.AddButton(typeForLight + LessonPointsPerElement * (int)element, button);
    }

    private void UpClick()
    {
        // Read before the change, because spending SP puts out the last ball. With 5 SP the flight
        // starts at the fifth ball, which is no longer lit afterwards.
        var start = area.SpBallController.NextSpPosition();
        // Spending can light balls too: from 10 to 9 SP one yellow ball goes out and nine blue
        // ones light up, here without a fade.
        area.SpBallController.WithoutFade(() =>
        {
            if (player.IncrementElementLevel(element))
                Fly(start, elementText.Transform.Position);
        });
        AfterClick(InstructionPointType.BattleUIUILightUp);
    }

    private void DownClick()
    {
        area.SpBallController.WithoutFade(() =>
        {
            // The target is read after the change, when the returned point has lit its ball: from
            // 4 to 5 SP the flight ends at the fifth.
            if (player.DecrementElementLevel(element))
                Fly(elementText.Transform.Position, area.SpBallController.NextSpPosition());
        });
        AfterClick(InstructionPointType.BattleUILightDown);
    }

    private void AfterClick(InstructionPointType pointForLight)
    {
        InstructionManager.DispatchEvent(new InstructionBattleElementEvent(pointForLight + LessonPointsPerElement * (int)element, player.GetElement(element)!.TotalPoints));
        // Other levels may no longer allow the summon that is already chosen, so its placing is
        // cancelled.
        if (area.PlacingArea.Chosen is not null && !area.PlacingArea.CanPlacingSummon())
            area.PlacingArea.CancelPlacingSet();
    }

    private static void Fly(Vector3 start, Vector3 end) =>
        EffectManager.Instance!.PlayEffect<SpMoveEffect>(new EffectTransform { layerName = UIEffectManager.LAYER_NAME }, null, ball =>
        {
            // Without a ball only the flight is missing; the level has already changed.
            if (ball is null)
                return;
            ball.Setup();
            SpMoveEffect.PlaySpMove(ball.GetTweener(start, end, FlightSeconds), null);
        }, FlightEffect);

    /// <summary>
    /// Runs on changes of SP as well as of isActive, since both decide whether a button can be
    /// used.
    /// </summary>
    private void updateButtonEnabled()
    {
        up?.ToggleInteractable(isActive && player.IsIncrementElementLevel(element));
        down?.ToggleInteractable(isActive && player.IsDecrementElementLevel(element));
    }
}
