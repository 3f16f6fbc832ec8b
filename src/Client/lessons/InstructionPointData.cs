/*
 * Describes one moment in a lesson and turns it into a subscription. Hook picks the event class
 * and the numbers that belong to the point type, and its local function On listens through the
 * manager, compares those numbers with Values by position and calls back on a match. The
 * subscription is not kept here; it lasts as long as the manager's current subject is in use.
 */
using Brannock.Serialization;
using Engine;
using Newtonsoft.Json;
using Requests;
using static Game.Instruction.InstructionPointType;

namespace Game.Instruction;

/// <summary>The moment that starts or ends a step of a lesson.</summary>
public sealed class InstructionPointData : ISentRecord
{
    [Fill]
    [JsonProperty("instruction_point_type")]
    public InstructionPointType InstructionPointType { get; set; }

    /// <summary>How many steps that start at this kind of moment must have ended first; 0 for any number.</summary>
    [Fill]
    [JsonProperty("order")]
    public int Order { get; set; }

    /// <summary>What the event must be about; values beyond those that it carries are not compared.</summary>
    [Fill]
    [JsonProperty("values")]
    public float[] Values { get; set; } = [];

    /// <summary>
    /// Unlike the step's own GetValue this has no fallback, so a position that Values lacks is
    /// logged and throws.
    /// </summary>
    public float GetValue(int index) => index < Values.Length ? Values[index] : throw InstructionData.MissingValue(nameof(InstructionPointData), index);

    public void Serialize(IJsonWriter writer)
    {
        writer.WriteEnumInt("instruction_point_type", InstructionPointType);
        writer.Write("order", Order);
        writer.Write("values", Values);
    }

    /// <summary>Calls back whenever the moment has come; at once where none is named.</summary>
    internal void Hook(InstructionManager manager, Action fire)
    {
        // The class chosen here must be the one dispatched for the point, since EventListener
        // drops others without a word. The range cases also depend on the numeric order of the
        // enum.
        switch (InstructionPointType)
        {
            case NonePoint:
                // Runs once, before Hook returns, and subscribes to nothing.
                fire();
                break;
            case ScenraEnd:
                On<InstructionScenraEndEvent>(scene => [scene.ScenarioId]);
                break;
            case ScenraPage:
                On<InstructionScenraPageEvent>(page => [page.ScenarioId, page.Page]);
                break;
            case >= BattleCheckPointCardSelect and <= BattleCheckPointOpen:
                // The turn is optional: empty Values accept any turn, while [3] accepts only turn
                // 3. Comparing the turn with empty Values would throw.
                On<InstructionBattleCheckPointEvent>(point => Values.Length > 0 ? [point.Turn] : []);
                break;
            case BattleUISetPlacingArea:
                On<InstructionBattleCardEvent>(card => [card.CardIndex]);
                break;
            case >= BattleUIUILightUp and <= BattleUIWaterDown:
                On<InstructionBattleElementEvent>(element => [element.ElementValue]);
                break;
            case BattleUICardSelect or BattleUIUnitSelect:
                // The order matters: Values hold the card index first, then the side.
                On<InstructionBattleCardEvent>(card => [card.CardIndex, (int)card.Side]);
                break;
            case BattleUISummon:
                On<InstructionBattleSquareSelectEvent>(square => [square.SquareIndex]);
                break;
            case BattleUISkillSelect:
                On<InstructionBattleSkillSelectEvent>(skill => [skill.SkillId]);
                break;
            case BattleUITargetUnitSelect:
                On<InstructionBattleTileEvent>(tile => [tile.TileIndex, (int)tile.Side]);
                break;
            case BattleUIRevivalUnitSelect:
                On<InstructionBattleTileEvent>(tile => [tile.TileIndex]);
                break;
            case BattleUIShieldSelect:
                On<InstructionBattleShieldEvent>(shield => [shield.ShieldIndex, (int)shield.Side]);
                break;
            case >= SceneChangedBattle and <= SceneChangedDefaultDeckSelect:
                // With no numbers to compare, each event of this point calls back.
                On<InstructionEvent>(_ => []);
                break;
            default:
                // Takes the remaining types as button presses, so a point dispatched with another
                // event class needs its own case above.
                On<InstructionUIButtonEvent>(_ => []);
                break;
        }

        void On<T>(Func<T, float[]> valuesOf)
            where T : InstructionEvent
            => manager.EventListener<T>(InstructionPointType, happened =>
            {
                // Stops at the first difference. For ScenraPage, Values [5, 2] fit scenario 5,
                // page 2; Values [5] reject scenario 4 but throw on scenario 5, as the page has
                // nothing to compare with.
                if (valuesOf(happened).Index().All(value => GetValue(value.Index) == value.Item))
                    fire();
            });
    }
}
