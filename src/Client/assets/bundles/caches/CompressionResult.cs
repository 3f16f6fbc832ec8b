namespace Brannock.AssetBundles;

/// <param name="InputPath">The file as it was.</param>
/// <param name="OutputPath">The file to use from now on.</param>
/// <param name="IsError">Whether there is no such file.</param>
/// <param name="ResultStatus">0 for success.</param>
public sealed record CompressionResult(string InputPath, string OutputPath, bool IsError, int ResultStatus)
{
    public static CompressionResult CompressionNotNeededResult(FileInfo file) => new(file.FullName, file.FullName, false, 0);

    public static CompressionResult FromOperation(AssetBundleCompressionRequest operation) =>
        new(operation.InputPath, operation.OutputPath, operation.IsError, operation.ResultStatus);
}
