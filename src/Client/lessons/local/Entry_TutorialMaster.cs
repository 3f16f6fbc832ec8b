/*
 * Turns the rows of a lesson table into the step records that lessons are made of. A caller asks
 * StepsOf for one lesson; it filters the rows by tutorial_id, and each row builds its own step in
 * ToStep. There the numbered cells of a trigger or instruction are packed into one array by
 * Filled, which leaves out the cells that hold the Empty marker.
 */
using Engine;

namespace Game.Instruction;

/// <summary>Lessons as a table, for trying one without a server that knows it. Only the first sheet is read.</summary>
[Fill]
public sealed class Entry_TutorialMaster
{
    /// <summary>Stands in a cell without a value.</summary>
    public const float Empty = -9999;

    public List<Sheet> sheets = [];

    /// <summary>
    /// Steps come in the order of the rows, since nothing is sorted here: with rows of lessons 3,
    /// 5, 3, asking for 3 gives the first and third. No sheet or no matching row gives an empty
    /// array.
    /// </summary>
    public InstructionData[] StepsOf(int tutorialId) => [.. sheets.Take(1).SelectMany(sheet => sheet.list).Where(row => row.tutorial_id == tutorialId).Select(row => row.ToStep())];

    [Fill]
    public sealed class Sheet
    {
        public string name = "";
        public List<Param> list = [];
    }

    /// <summary>A row. Of its triggers only the types and the first five values are read.</summary>
    [Fill]
    public sealed class Param
    {
        public int tutorial_id, instruction_id;
        public string instruction_name = "";
        public int instruction_type, battle_end_state;
        public float instruction_val_args_1 = Empty, instruction_val_args_2 = Empty, instruction_val_args_3 = Empty, instruction_val_args_4 = Empty, instruction_val_args_5 = Empty;
        public float instruction_val_args_6 = Empty, instruction_val_args_7 = Empty, instruction_val_args_8 = Empty, instruction_val_args_9 = Empty, instruction_val_args_10 = Empty;
        public string start_name = "";
        public int start_instruction_point_type, start_order;
        public float start_val_args_1 = Empty, start_val_args_2 = Empty, start_val_args_3 = Empty, start_val_args_4 = Empty, start_val_args_5 = Empty;
        public float start_val_args_6 = Empty, start_val_args_7 = Empty, start_val_args_8 = Empty, start_val_args_9 = Empty, start_val_args_10 = Empty;
        public string end_name = "";
        public int end_instruction_point_type;
        public float end_val_args_1 = Empty, end_val_args_2 = Empty, end_val_args_3 = Empty, end_val_args_4 = Empty, end_val_args_5 = Empty;
        public float end_val_args_6 = Empty, end_val_args_7 = Empty, end_val_args_8 = Empty, end_val_args_9 = Empty, end_val_args_10 = Empty;

        /// <summary>
        /// The enum casts check nothing, so a number without a named member passes through
        /// unchanged.
        /// </summary>
        internal InstructionData ToStep() => new()
        {
            InstructionId = instruction_id,
            InstructionType = (InstructionType)instruction_type,
            Name = instruction_name,
            Values = Filled(
                instruction_val_args_1, instruction_val_args_2, instruction_val_args_3, instruction_val_args_4, instruction_val_args_5,
                instruction_val_args_6, instruction_val_args_7, instruction_val_args_8, instruction_val_args_9, instruction_val_args_10),
            Start = Point(start_instruction_point_type, start_val_args_1, start_val_args_2, start_val_args_3, start_val_args_4, start_val_args_5),
            End = Point(end_instruction_point_type, end_val_args_1, end_val_args_2, end_val_args_3, end_val_args_4, end_val_args_5),
        };

        private static InstructionPointData Point(int type, params float[] cells) => new() { InstructionPointType = (InstructionPointType)type, Values = Filled(cells) };

        /// <summary>
        /// Gaps close up, so a value's index is its place among the filled cells and not its
        /// column: 4, -9999, 7 becomes 4, 7, with 7 at index 1. A row cannot pass -9999 as a real
        /// value.
        /// </summary>
        private static float[] Filled(params float[] cells) => Array.FindAll(cells, cell => cell != Empty);
    }
}
