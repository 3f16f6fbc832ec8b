using System.Text.RegularExpressions;

namespace Brannock.AssetBundles;

/// <summary>Concerns the files in whose names an expression is found, wherever that is.</summary>
public sealed class RegexCompressionRule(string regularExpression, BundleCompression newCompression) : CompressionRuleBase(newCompression)
{
    private readonly Regex regex = new(regularExpression, RegexOptions.Compiled);

    public override bool Check(FileInfo file) => regex.IsMatch(file.Name);
}
