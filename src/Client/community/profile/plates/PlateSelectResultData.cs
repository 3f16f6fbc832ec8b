public sealed class PlateSelectResultData(DialogResult result, PlateData? plateData) : DialogResultData(result)
{
    /// <summary>Null when nothing was chosen.</summary>
    public PlateData? PlateData { get; } = plateData;
}
