namespace Server.Tutorials;

/// <summary>A step that the game carries out.</summary>
internal sealed record Instruction(int Id, InstructionType Type, float[] Values, Trigger Start, Trigger End)
{
    /// <summary>Which of the player's choices it leads to, counted from 0.</summary>
    public int? Choice { get; init; }

    public Progress Progress { get; init; }

    public object Describe() => new
    {
        instruction_id = Id,
        instruction_type = (int)Type,
        name = Enum.GetName(Type) ?? $"{(Point)Type}",
        values = Values,
        state = (int)Progress,
        start = Start.Describe(),
        end = End.Describe(),
    };
}
