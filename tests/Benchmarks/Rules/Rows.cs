/// <summary>Prints a benchmark's figures, each with the range that is wanted.</summary>
internal sealed class Rows(string benchmark)
{
    public bool IsAllMet { get; private set; } = true;

    public void Report(string name, double value, double least, double most)
    {
        var isMet = value >= least && value <= most;
        IsAllMet &= isMet;
        var wanted = double.IsInfinity(most) ? $"at least {least}" : $"{least} to {most}";
        Console.WriteLine($"{benchmark}, {name}: {value:0.#}, wanted {wanted}: {(isMet ? "met" : "MISSED")}");
    }
}
