using Engine;

namespace Brannock.AssetBundles;

/// <summary>A bundle's file that is being packed anew. The only packing that there is so far is none, so the new file is a copy.</summary>
public sealed class AssetBundleCompressionRequest
{
    private readonly Action<CompressionResult>? onCompleteCallback;
    private Exception? error;

    public AssetBundleCompressionRequest(string inputPath, string outputPath, Action<CompressionResult>? onCompleteCallback)
    {
        InputPath = inputPath;
        OutputPath = outputPath;
        this.onCompleteCallback = onCompleteCallback;
        Background.Run(() => Copy(inputPath, outputPath), _ => IsDone = true, failure =>
        {
            error = failure;
            IsDone = true;
        });
    }

    public string InputPath { get; }

    public string OutputPath { get; }

    public bool IsDone { get; private set; }

    public bool IsError => error is not null;

    public int ResultStatus => error?.HResult ?? 0;

    public void OnComplete() => onCompleteCallback?.Invoke(CompressionResult.FromOperation(this));

    private static bool Copy(string from, string to)
    {
        File.Copy(from, to);
        return true;
    }
}
