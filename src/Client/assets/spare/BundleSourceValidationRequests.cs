/*
 * Reduces several validation requests to one state, worked out anew at each read, so it follows
 * the requests as they change.
 */
namespace Brannock.AssetBundles;

/// <summary>Several sources that count as valid only together.</summary>
public sealed class BundleSourceValidationRequests(IReadOnlyList<BundleSourceValidationRequest> requests)
{
    public ValidationResult Result
    {
        get
        {
            // Invalid beats Processing, so one failure shows before the others are done. An empty
            // list gives Valid.
            if (requests.Any(request => request.Result == ValidationResult.Invalid))
                return ValidationResult.Invalid;
            return requests.Any(request => request.Result == ValidationResult.Processing) ? ValidationResult.Processing : ValidationResult.Valid;
        }
    }

    public List<string> ErrorMessages => [.. requests.Where(request => request.Result == ValidationResult.Invalid).Select(request => request.ErrorMessage)];
}
