namespace Content.Building;

/// <summary>Makes some files of the content folder out of some sources.</summary>
/// <param name="Name">Unlike all others.</param>
/// <param name="Sources">As <see cref="Content.Sources.FilesOf"/> takes them, those with the step's own code too; it runs again when one of them has changed. What it reads by <see cref="Content.Sources.ReadLines"/> needs no naming.</param>
/// <param name="Make">Draws, encodes and writes; it runs beside other steps.</param>
internal sealed record Step(string Name, string[] Sources, Action<Output> Make)
{
    /// <summary>Types of other assemblies whose changes matter too.</summary>
    public Type[] Code { get; init; } = [];

    /// <summary>Anything else that changes the result.</summary>
    public string Circumstances { get; init; } = "";

    /// <summary>Whether the result is worth keeping in the <see cref="StepCache"/>.</summary>
    public bool IsSlow { get; init; }
}
