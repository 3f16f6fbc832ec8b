/*
 * Pairs a source's name with a set of bundle names.
 */
namespace Brannock.AssetBundles.Update;

public sealed class SourceUpdateData(string sourceName)
{
    public string SourceName { get; } = sourceName;

    public IReadOnlySet<string> OldBundles { get; private set; } = new HashSet<string>();

    /// <summary>
    /// Replaces the whole set; null empties it.
    /// </summary>
    public void SetOldBundles(IEnumerable<string>? names) => OldBundles = new HashSet<string>(names ?? []);
}
