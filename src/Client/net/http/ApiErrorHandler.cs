using System.Globalization;
using Engine;

namespace Requests.Http;

/// <summary>What is done about a result code.</summary>
/// <param name="result">The code without its details.</param>
/// <param name="retryCallback">Makes the failed call again, where the caller can.</param>
/// <param name="errorMessage">What the server says about it.</param>
/// <param name="errorCode">The whole code, for the player to name.</param>
public delegate void ErrorHandlerCallback(HttpRequestResult result, Action? retryCallback, string? errorMessage, string? errorCode);

/// <summary>Says what is done about each result code. Every call of it answers true when the result was a failure, which is then taken care of.</summary>
/// <param name="isUnknownErrorCheck">Whether codes that nobody has registered count as failures; else callers go on as after a success.</param>
public sealed class ApiErrorHandler(bool isUnknownErrorCheck)
{
    /// <summary>From here up a code says by its hundred thousands what is to be done, and by the rest why.</summary>
    private const int CodeStep = 100000;

    private readonly Dictionary<HttpRequestResult, ErrorHandlerCallback> handleList = [];

    /// <summary>Begins with what another one knows.</summary>
    public ApiErrorHandler(ApiErrorHandler other, bool isUnknownErrorCheck)
        : this(isUnknownErrorCheck)
    {
        handleList = new(other.handleList);
    }

    public void Register(HttpRequestResult result, ErrorHandlerCallback handle) => handleList[result] = handle;

    public void UnRegister(HttpRequestResult result) => handleList.Remove(result);

    public bool Call(HttpRequestResult result, Action? retryCallback, string? errorMessage, string? errorCode)
    {
        if (result == HttpRequestResult.Success)
            return false;
        if (handleList.TryGetValue(result, out var handle))
        {
            handle(result, retryCallback, errorMessage, errorCode);
            return true;
        }

        if (isUnknownErrorCheck)
            Log.Error($"[ApiErrorHandler] 登録されていないエラーコードです: {result}");
        return isUnknownErrorCheck;
    }

    /// <summary>Judges an HTTP status; 0 stands for no answer.</summary>
    public bool Call(int status, Action? retryCallback) =>
        status is < 200 or > 206 && Call(HttpRequestResult.HttpError, retryCallback, null, null);

    public bool Call<T>(HttpReceiveData<T> resultData, Action? retryCallback) =>
        Call(resultData.GetResultCode(), retryCallback, resultData.ErrorMessages, resultData.Result.ToString(CultureInfo.InvariantCulture));

    public static HttpRequestResult WithoutDetails(int result) => (HttpRequestResult)(result < CodeStep ? result : result / CodeStep * CodeStep);

    /// <summary>Reduces a code to those that a caller may show.</summary>
    public static HttpRequestResult ChangeRequestResult(int result) => result switch
    {
        0 => HttpRequestResult.Success,
        2 or 3 => HttpRequestResult.InvalidSession,
        4 => HttpRequestResult.AccountBan,
        < 100000 => HttpRequestResult.HttpError,
        >= 700000 => HttpRequestResult.Other,
        _ => WithoutDetails(result),
    };
}
