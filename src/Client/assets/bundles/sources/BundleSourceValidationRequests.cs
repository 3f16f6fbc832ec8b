/*
 * Sums up several checks afresh at each read: the highest rank wins, so Valid, Processing and
 * Invalid together give Invalid, and an empty list counts as Valid.
 */
namespace Brannock.AssetBundles;

/// <summary>Several sources that count as valid only together.</summary>
public sealed class BundleSourceValidationRequests(IReadOnlyList<BundleSourceValidationRequest> requests)
{
    public ValidationResult Result => requests.Select(request => request.Result).DefaultIfEmpty(ValidationResult.Valid).MaxBy(Rank);

    public List<string> ErrorMessages => [.. requests.Where(request => request.Result == ValidationResult.Invalid).Select(request => request.ErrorMessage)];

    private static int Rank(ValidationResult result) => result switch
    {
        ValidationResult.Invalid => 2,
        ValidationResult.Processing => 1,
        _ => 0,
    };
}
