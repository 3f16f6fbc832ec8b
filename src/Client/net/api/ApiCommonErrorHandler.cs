using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Brannock.Network;
using Brannock.Network.Http;
using Brannock.ScreenManagement;
using Brannock.Transitions;
using Brannock.UI;
using Brannock.WebviewManagement;
using Engine;
using Requests.Http;

/// <summary>
/// What the game does about calls that fail: it tells the player, and then tries again, goes home or leads to what helps.
/// One dialog shows at a time. An <see cref="ApiCall"/> that fails meanwhile shares its answer; any other call is dropped with its retry.
/// A failure that no retry mends waits its turn, since only its own dialog leads on from it.
/// </summary>
public sealed class ApiCommonErrorHandler : Component
{
    private const double LockSeconds = 1;

    private static ApiCommonErrorHandler? instance;

    private readonly ApiErrorHandler handler = new(false);
    private readonly List<(Action Retry, Action GiveUp)> undecided = [];
    private Action? defaultAction = ReturnToHome;
    private ScreenBase? currentDialog;
    private ErrorDialog? delayedErrorDialog;
    private ErrorDialog? afterRetry;

    private static ScreenManager? FrontDialogManager => UIManager.Instance?.FrontDialogManager is { IsDestroyed: false } manager ? manager : null;

    /// <summary>A game that has not found its servers, or has no session, can only start anew.</summary>
    private static bool CanRetry =>
        NetworkManager.InitializeStatus != ServerInitializeStatus.Error && (!ClientIdHelper.HasClientId || ClientIdHelper.IsUnknown || NetworkManager.HttpServer is { IsSessionValid: true });

    private static ApiCommonErrorHandler Instance => instance.Exists() ? instance : throw new InvalidOperationException("There is no ApiCommonErrorHandler yet.");

    public static ApiErrorHandler GetHandler() => Instance.handler;

    /// <summary>A copy for callers that add codes of their own. It takes every unknown code for a failure.</summary>
    public static ApiErrorHandler CreateNew() => new(GetHandler(), true);

    /// <inheritdoc cref="ApiErrorHandler.Call(HttpRequestResult, Action, string, string)"/>
    public static bool Call(HttpRequestResult result, Action? retryCallback, string? errorMessage, string? errorCode) =>
        GetHandler().Call(result, retryCallback, errorMessage, errorCode);

    /// <inheritdoc cref="ApiErrorHandler.Call(int, Action)"/>
    public static bool Call(int code, Action? retryCallback) => GetHandler().Call(code, retryCallback);

    public static bool Call<T>(HttpReceiveData<T> resultData, Action? retryCallback) => GetHandler().Call(resultData, retryCallback);

    /// <summary>Judges an answer whose payload is needed. True when there is none, unlike <see cref="HttpUtil.ParseReceiveData{T}"/>.</summary>
    public static bool DefaultHandling<T>(HttpResponseBase response, [NotNullWhen(false)] out HttpReceiveData<T>? receiveData, Action? retryCallback)
    {
        receiveData = null;
        if (Call(response.StatusCode, retryCallback))
        {
            Log.Error("[ApiCommonErrorHandler]: 通信エラー");
            return true;
        }

        if (!response.TryDeserializeJson(out receiveData))
            return true;
        if (Call(receiveData, retryCallback))
        {
            Log.Error("[ApiCommonErrorHandler]: 通信エラー");
            return true;
        }

        if (receiveData.Payload is not null)
            return false;
        Log.Error("[ApiCommonErrorHandler]: Payload is null!");
        return true;
    }

    /// <summary>Tells the player of a failed call, and then either repeats it or gives it up.</summary>
    /// <param name="result">The answer's code; 0 where no usable answer came.</param>
    /// <param name="message">What the server says about it.</param>
    /// <param name="retry">Makes the call again.</param>
    /// <param name="giveUp">Ends it as a failure.</param>
    public static void Tell(int result, string? message, Action retry, Action giveUp)
    {
        var kind = ApiErrorHandler.WithoutDetails(result);
        var code = result == 0 ? null : result.ToString(CultureInfo.InvariantCulture);
        if (kind is not (HttpRequestResult.ServerError or HttpRequestResult.HttpError) && Call(kind, null, message, code))
        {
            giveUp();
            return;
        }

        Instance.undecided.Add((retry, giveUp));
        Call(kind == HttpRequestResult.ServerError ? kind : HttpRequestResult.HttpError, () => Instance.Decide(true), message, code);
    }

    /// <summary>Replaces the way home that most dialogs lead to, until <see cref="ResetDefaultAction"/>.</summary>
    public static void SetDefaultAction(Action? action) => Instance.defaultAction = action;

    public static void ResetDefaultAction() => SetDefaultAction(ReturnToHome);

    public static void ExecuteDefaultAction() => Instance.defaultAction?.Invoke();

    public static void ReturnToHome() => Restart(EngineRestartType.ErrorRestart);

    public static void ReturnToHomeForUpdate() => Restart(EngineRestartType.UpdateRestart);

    /// <summary>A desktop has no store: the player stays where they were, or is back at the title when the game was loading.</summary>
    public static void GotoStorePage()
    {
        Log.Info($"[ApiCommonErrorHandler]: There is no store to open market://details?id={AppVersion.ApplicationId}");
        LeaveLoading();
    }

    /// <summary>The realtime server tells its errors to its own listeners, so there is nothing to register.</summary>
    public static void RegisterWebSocketHandler()
    {
    }

    /// <summary>The callback runs however the dialog is closed: the player must not be left on a screen whose call has failed.</summary>
    public static void ShowDialog(string title, string? desc, Action? callback, string? errorCode) =>
        Instance.Show(new ErrorDialog("OkDialog", Texts(title, desc, errorCode), _ => callback?.Invoke()));

    public static void OtherDialog(string title, string? desc, Action? callback, string? errorCode) => ShowDialog(title, desc, callback, errorCode);

    public static void HomeDialog(string title, string? desc, Action? callback, string? errorCode) => ShowDialog(title, desc, callback, errorCode);

    /// <summary>The callback runs when the call is not tried again.</summary>
    public static void RetryDialog(string title, string? desc, Action? callback, Action? retryCallback, string? errorCode)
    {
        if (retryCallback is null)
        {
            ShowDialog(Localization.Get("Error/no_retry_title"), Localization.Get("Error/no_retry_main"), callback, errorCode);
            return;
        }

        Instance.Show(new ErrorDialog("YesNoDialog", Texts(title, desc, errorCode), answer =>
        {
            if (answer == "Yes" && CanRetry)
                retryCallback();
            else if (answer is "Yes" or "No")
                callback?.Invoke();
        })
        {
            NeedsChoice = true,
        });
    }

    public static void InquiryDialog(Action? callback) => Instance.Show(new ErrorDialog("ErrorInquiryDialog", new ScreenData(), _ => callback?.Invoke()));

    /// <summary>The description says until when it lasts.</summary>
    public static void MaintenanceDialog(string? desc, Action? callback, string? errorCode)
    {
        var data = new ScreenData();
        data.SetValue("end_time_text", desc ?? "");
        Instance.Show(new ErrorDialog("MaintenanceDialog", data, _ => callback?.Invoke()));
    }

    public static void AccountBanDialog(string? title, string desc, Action callback, string? errorCode)
    {
        var data = new ScreenData();
        data.SetValue("Description", desc);
        Instance.Show(new ErrorDialog("AccountBanDialog", data, answer =>
        {
            if (answer != "Inquiry")
                callback();
            else if (!PlatformUtility.ShowRunTimePermission("android.permission.CAMERA", callback))
                ShowPage(GameUtility.WebviewURL.InquiryUploadAbleUrl(), callback);
        }));
    }

    protected override void OnCreated()
    {
        instance = this;
        Register(HttpRequestResult.NoSession, ShowTimeout);
        Register(HttpRequestResult.ExpiredSession, ShowTimeout);
        Register(HttpRequestResult.InvalidSession, ShowTimeout);
        Register(HttpRequestResult.AccountBan, (_, _, code) => AccountBanDialog(null, Localization.Get("Error/account_ban_main"), ExecuteDefaultAction, code));
        Register(HttpRequestResult.ServerError, (retry, _, code) => ShowRetry(retry, code));
        Register(HttpRequestResult.ServerError2, (_, message, code) =>
        {
            Log.Error($"[ApiCommonErrorHandler]: {message}");
            ShowOk("Error/error_return_top_title", Localization.Get("Error/error_return_top_main"), code, ReturnToHomeForUpdate);
        });
        Register(HttpRequestResult.UpdateClientVersion, (_, _, code) =>
            ShowOk("Error/client_verstion_title", Localization.Get("Error/client_verstion_main"), code, GotoStorePage));
        Register(HttpRequestResult.UpdateBandleVersion, (_, _, code) =>
            ShowOk("Error/assetbudle_update_title", Localization.Get("Error/assetbudle_update_main"), code, ReturnToHomeForUpdate));
        Register(HttpRequestResult.Inquiry, (_, _, _) => InquiryDialog(ExecuteDefaultAction));
        Register(HttpRequestResult.maintenance, (_, message, code) => MaintenanceDialog(message, ReturnToHome, code));
        Register(HttpRequestResult.Other, (_, message, code) => OtherDialog(Localization.Get("Error/http_title"), message, GotoStorePage, code));
        Register(HttpRequestResult.HttpError, (retry, _, code) =>
        {
            UIManager.Instance?.ChangeButtonMode(UIMode.Primary);
            ShowRetry(retry, code);
        });
    }

    /// <summary>What still loads would wait for ever for the call that has failed.</summary>
    private static void LeaveLoading()
    {
        if (TransitionManager.Instance?.CurrentTransition is not null || ScreenManager.Main is { ActiveScreen: not { IsReady: true } })
            ReturnToHome();
    }

    private static void ShowPage(string url, Action? onClosed = null)
    {
        if (WebViewManager.Instance is { } pages)
            pages.DisplayWebpage(url, onClosed);
        else
            onClosed?.Invoke();
    }

    private static void Restart(EngineRestartType type)
    {
        if (TransitionManager.Instance is not { CurrentTransition: { } transition } transitions)
        {
            GameEngineRestarter.Restart(type);
            return;
        }

        transitions.RegisterOnTransitionCompleteOnce(_ => GameEngineRestarter.Restart(type));
        transition.Trigger();
    }

    /// <param name="retry">The call would only be turned away again.</param>
    /// <param name="message">The server's reason, where it has one.</param>
    /// <param name="code">For the player to name.</param>
    private static void ShowTimeout(Action? retry, string? message, string? code)
    {
        // As the game starts, the title tells it together with the ways on. A start for an update does not come to the title.
        if (!ClientIdHelper.IsUnknown || GameEngineRestarter.CurrentRestartType == EngineRestartType.UpdateRestart)
            ShowOk("Error/timeout_title", string.IsNullOrEmpty(message) ? Localization.Get("Error/timeout_main") : message, code, ExecuteDefaultAction);
    }

    private static void ShowOk(string titleTerm, string? text, string? code, Action callback) => ShowDialog(Localization.Get(titleTerm), text, callback, code);

    private static void ShowRetry(Action? retry, string? code) =>
        RetryDialog(Localization.Get("Error/http_title"), Localization.Get("Error/http_main"), ExecuteDefaultAction, retry, code);

    private static ScreenData Texts(string title, string? text, string? code)
    {
        var data = new ScreenData();
        data.SetValue("title_text", title);
        data.SetValue("main_text", string.IsNullOrEmpty(code) ? text ?? "" : $"{text}\ncode: {code}");
        return data;
    }

    private void Register(HttpRequestResult result, Action<Action?, string?, string?> handle) => handler.Register(result, (_, retry, message, code) =>
    {
        LockInput();
        handle(retry, message, code);
    });

    /// <summary>A player who is tapping away must not answer a dialog that they haven't seen yet.</summary>
    private void LockInput()
    {
        if (UIManager.Instance is not { } ui)
            return;
        ui.LockEventSystem();
        Engine.Timer.After(LockSeconds, ui.UnlockEventSystem, realTime: true);
    }

    private void Show(ErrorDialog dialog)
    {
        if (currentDialog.Exists() || delayedErrorDialog is not null)
        {
            if (!dialog.NeedsChoice)
                afterRetry ??= dialog;
            return;
        }

        if (FrontDialogManager is { } manager)
        {
            Open(dialog, manager);
            return;
        }

        delayedErrorDialog = dialog;
        StartTask(ShowDelayed());
    }

    /// <summary>Calls fail already while the game starts, before there is anything to show a dialog on.</summary>
    private IEnumerator ShowDelayed()
    {
        yield return Wait.Until(() => FrontDialogManager is { IsLoadingDone: true });
        Open(delayedErrorDialog!, FrontDialogManager!);
        delayedErrorDialog = null;
    }

    private void Open(ErrorDialog dialog, ScreenManager manager)
    {
        // Whoever holds the mask may be waiting for this very answer.
        var mask = UIManager.Instance?.ScreenMask;
        mask?.IsLifted = true;

        ScreenBase? opened = null;
        var isAnswered = false;
        dialog.Data.SetValue("OnPreClose", () => Answer("Close"));
        opened = manager.DisplayDialog(dialog.Name, dialog.Data, ScreenOption.OnScreen, result => Answer(result.GetResultData()?.Result ?? "Close"));
        currentDialog = opened;
        if (dialog.NeedsChoice && opened is not null)
            opened.IsAndroidBackButtonEnabled = false;

        void Answer(string answer)
        {
            if (isAnswered)
                return;
            if (currentDialog == opened)
                currentDialog = null;
            if (answer == "Notice")
            {
                // The dialog stays below the page.
                ShowPage(GameUtility.WebviewURL.Notice());
                return;
            }

            isAnswered = true;
            mask?.IsLifted = false;
            var triesAgain = dialog.NeedsChoice && answer == "Yes" && CanRetry;
            var next = afterRetry;
            afterRetry = null;
            Decide(triesAgain);
            dialog.Callback(answer);
            if (triesAgain && next is not null)
                Show(next);
        }
    }

    private void Decide(bool triesAgain)
    {
        var calls = undecided.ToArray();
        undecided.Clear();
        foreach (var (retry, giveUp) in calls)
            (triesAgain ? retry : giveUp)();
    }

    /// <param name="Name">The template.</param>
    /// <param name="Data">What it shows.</param>
    /// <param name="Callback">Takes the first answer; closing the dialog is one too.</param>
    private sealed record ErrorDialog(string Name, ScreenData Data, Action<string> Callback)
    {
        /// <summary>Whether the back key doesn't close it.</summary>
        public bool NeedsChoice { get; init; }
    }
}
