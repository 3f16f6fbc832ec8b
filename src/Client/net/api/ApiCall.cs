using System.Runtime.CompilerServices;
using Brannock.Network;
using Brannock.Network.Http;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Requests.Http;

/// <summary>
/// One call of the API. It ends once, in success or in <see cref="OnFailure"/>, and the player has been told of whatever went wrong.
/// While they are asked whether to try again it has not ended; a repeated call carries the same key, so the server carries it out only once.
/// </summary>
/// <param name="path">A path of <see cref="GameUrlBuilder"/>.</param>
/// <param name="payload">The record that goes into the envelope; without one the body is a bare object.</param>
/// <param name="file">The caller's source file, which the log names by its class.</param>
public sealed class ApiCall(string path, object? payload = null, [CallerFilePath] string file = "")
{
    private readonly string key = Guid.NewGuid().ToString("N");

    /// <summary>Who needs the answer: once it is destroyed, the call ends without a word. Calls whose answer must reach the player's data have none.</summary>
    public Component? Owner { get; init; }

    /// <summary>Whether the player can touch nothing until the answer has come.</summary>
    public bool IsMasked { get; init; }

    public bool NeedsSession { get; init; } = true;

    /// <summary>Whether it fails without a word while the server cannot be reached; for calls that the game repeats by itself.</summary>
    public bool IsQuietOffline { get; init; }

    /// <summary>Whether it fails without a word, whatever the reason; for what the player has not asked for.</summary>
    public bool IsQuiet { get; init; }

    /// <summary>Gets the whole result code of a refusal first; true says that the caller tells the player, and the common dialog stays away.</summary>
    public Func<int, bool>? Takes { get; init; }

    /// <summary>Runs after every end but success, also after a code that the caller has taken.</summary>
    public Action? OnFailure { get; init; }

    /// <summary>The server's date in the last answer.</summary>
    public DateTime ServerTime { get; private set; }

    /// <summary>What the server has said to the player about a refusal, or beside the record.</summary>
    public string? ErrorMessage { get; private set; }

    private bool IsWanted => Owner is not { IsDestroyed: true };

    /// <summary>Makes a call whose answer has nothing to tell.</summary>
    public void Send(Action? onSuccess = null) => Post<JToken>(_ => onSuccess?.Invoke(), _ => true);

    /// <summary>Makes a call that needs a record. An answer without one counts as lost.</summary>
    /// <param name="onSuccess">Takes the record.</param>
    /// <param name="isComplete">Whether the record has all that the caller cannot do without.</param>
    public void Send<T>(Action<T> onSuccess, Func<T, bool>? isComplete = null)
        where T : class
        => Post<T>(record => onSuccess(record!), record => record is not null && (isComplete?.Invoke(record) ?? true));

    /// <summary>Makes a call whose answer says something by having no record.</summary>
    public void SendForOptional<T>(Action<T?> onSuccess)
        where T : class
        => Post(onSuccess, _ => true);

    /// <summary>The envelope of an answer; null where none came or it cannot be read.</summary>
    internal static HttpReceiveData<T>? Read<T>(HttpResponseBase response)
    {
        try
        {
            return response.StatusCode is >= 200 and <= 206 ? response.DeserializeJson<HttpReceiveData<T>>() : null;
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidCastException or OverflowException or ArgumentException)
        {
            Log.Warning($"[ApiCall]: An answer with a {typeof(T).Name} cannot be read: {error.Message}");
            return null;
        }
    }

    private void Post<T>(Action<T?> onSuccess, Func<T?, bool> isComplete)
        where T : class
    {
        if (!IsWanted)
            return;
        var settings = RequestSettings.DefaultJson;
        settings.UseSession = NeedsSession;
        settings.IdempotencyKey = key;
        var body = payload is null ? [] : new HttpSendData<object>(0, payload).ToJson();
        NetworkManager.HttpPostJson(path, body, Receive, settings, IsMasked);

        void Receive(HttpResponseBase response)
        {
            if (!IsWanted)
                return;
            var answer = Read<T>(response);
            ServerTime = answer?.ServerTime ?? default;
            ErrorMessage = answer?.ErrorMessages;
            if (answer is { Result: 0 } && isComplete(answer.Payload))
            {
                onSuccess(answer.Payload);
                return;
            }

            var isQuiet = IsQuiet || (IsQuietOffline && response.StatusCode == 0);
            LogFailure(response.StatusCode, answer?.Result ?? 0, isQuiet);
            if (isQuiet || (answer is { Result: not 0 } && Takes?.Invoke(answer.Result) == true))
                Fail();
            else
                ApiCommonErrorHandler.Tell(answer?.Result ?? 0, ErrorMessage, () => Post(onSuccess, isComplete), Fail);
        }
    }

    /// <summary>A refusal belongs to play, and is no error. What was sent and answered may hold a password, and stays out of the log.</summary>
    private void LogFailure(int status, int result, bool isQuiet)
    {
        var line = $"[{Path.GetFileName(file).Split('.')[0]}]: 通信エラー ({path}, {(result == 0 ? $"status {status}" : $"code {result}")})";
        if (result != 0 || isQuiet)
            Log.Info(line);
        else
            Log.Error(line);
    }

    private void Fail()
    {
        if (IsWanted)
            OnFailure?.Invoke();
    }
}
