/*
 * Starts packing in the background as soon as it is constructed, by adding everything from the
 * input bundle to a new one. AssetBundleCompressionHandler polls IsDone once a frame and then
 * calls OnComplete, which hands the outcome to the callback.
 */
using Engine;

namespace Brannock.AssetBundles;

/// <summary>A bundle's file that is being packed anew, into another one.</summary>
public sealed class AssetBundleCompressionRequest
{
    private readonly Action<CompressionResult>? onCompleteCallback;
    private Exception? error;

    public AssetBundleCompressionRequest(string inputPath, string outputPath, BundleCompression compression, Action<CompressionResult>? onCompleteCallback)
    {
        InputPath = inputPath;
        OutputPath = outputPath;
        this.onCompleteCallback = onCompleteCallback;
        Background.Run(() => Pack(inputPath, outputPath, compression), _ => IsDone = true, failure =>
        {
            // Stored before IsDone is set, so that whoever sees the end of the work also sees its
            // failure.
            error = failure;
            IsDone = true;
        });
    }

    public string InputPath { get; }

    public string OutputPath { get; }

    public bool IsDone { get; private set; }

    public bool IsError => error is not null;

    public int ResultStatus => error?.HResult ?? 0;

    /// <summary>
    /// Call it only after IsDone; earlier, the missing error would pass for success.
    /// </summary>
    public void OnComplete() => onCompleteCallback?.Invoke(CompressionResult.FromOperation(this));

    private static BundleInfo Pack(string from, string to, BundleCompression compression)
    {
        var bundle = new BundleWriter { IsPacked = compression == BundleCompression.Lz4 };
        bundle.AddAll(from);
        return bundle.Write(to);
    }
}
