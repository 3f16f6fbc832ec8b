/*
 * Carries the outcome of checking one version of a bundle source: the checker calls
 * SetValidationResult, and readers look at Result and ErrorMessage.
 */
using System.Globalization;

namespace Brannock.AssetBundles;

public sealed class BundleSourceValidationRequest(string sourceName, int version)
{
    public string SourceName { get; } = sourceName;

    public int Version { get; } = version;

    public ValidationResult Result { get; private set; }

    public string ErrorMessage { get; private set; } = "";

    public void SetValidationResult(ValidationResult result) => SetValidationResult(result, "");

    public void SetValidationResult(ValidationResult result, string errorMessage, params ReadOnlySpan<object?> args)
    {
        Result = result;
        // The message is a format string even without arguments, so a literal brace in it must be
        // doubled.
        ErrorMessage = string.Format(CultureInfo.InvariantCulture, errorMessage, args);
    }
}
