using System.Globalization;
using Brannock.ScreenManagement;
using Brannock.Utility;
using Engine;
using Game.Const;
using Requests.Http;

namespace Game.Guilds;

/// <summary>Makes every call about guilds, tells the player of its refusals, and keeps the guild page in step with their membership.</summary>
public static class GuildUtil
{
    /// <summary>One of the two callbacks runs, unless the owner is gone by then.</summary>
    /// <param name="jsonData">The record to send, if any.</param>
    /// <param name="isMask">Whether the player waits for the answer. A call that the game makes by itself fails without a word while the server cannot be reached.</param>
    /// <param name="commonErrorHandling">False for a caller that tells of guild errors itself.</param>
    /// <param name="isComplete">For callers that cannot do without a payload; any other answer counts as lost.</param>
    public static void GuildCommonRequest<T>(
        string url,
        object? jsonData,
        Action<T?>? callback,
        Action<GuildErrorData>? errorCallback = null,
        bool isMask = true,
        bool commonErrorHandling = true,
        Component? owner = null,
        Func<T, bool>? isComplete = null)
        where T : class
    {
        var isTold = false;
        var call = new ApiCall(url, jsonData)
        {
            Owner = owner,
            IsMasked = isMask,
            IsQuietOffline = !isMask,
            Takes = code => isTold = SpecificErrorHandling(code, errorCallback, commonErrorHandling),
            OnFailure = () =>
            {
                if (!isTold)
                    errorCallback?.Invoke(new GuildErrorData(null));
            },
        };
        if (isComplete is null)
            call.SendForOptional<T>(payload => callback?.Invoke(payload));
        else
            call.Send<T>(payload => callback?.Invoke(payload), isComplete);
    }

    /// <summary>The same without a record to send.</summary>
    public static void GuildCommonRequest<T>(string url, Action<T?>? callback, Action<GuildErrorData>? errorCallback = null, bool isMask = true, Component? owner = null)
        where T : class
        => GuildCommonRequest(url, null, callback, errorCallback, isMask, owner: owner);

    /// <summary>Fetches the player's guild. One that does not list them ends their membership.</summary>
    public static void LoadOwnGuild(Component owner, Action<Guild> callback, Action? onFailure = null, bool isMask = true) => GuildCommonRequest<GuildResponseBase>(
        GameUrlBuilder.Guild.Show(),
        null,
        answer =>
        {
            if (new Guild(answer!) is { Self: not null } guild)
            {
                callback(guild);
                return;
            }

            onFailure?.Invoke();
            ErrorNotGuildMember();
        },
        _ => onFailure?.Invoke(),
        isMask,
        owner: owner,
        isComplete: answer => answer.Members is not null);

    /// <returns>Whether the result is a guild error; all others are left to the common handling.</returns>
    public static bool SpecificErrorHandling(int result, Action<GuildErrorData>? errorCallback, bool commonErrorHandling)
    {
        if (ApiErrorHandler.WithoutDetails(result) != HttpRequestResult.Other)
            return false;
        var code = result.ToString(CultureInfo.InvariantCulture);
        errorCallback?.Invoke(new GuildErrorData(code));
        if (!commonErrorHandling)
            return true;
        if (Localization.Find(TermOf(code)) is not null)
        {
            ShowError(code);
            return true;
        }

        Action? handle = (result % 100) switch
        {
            90 => ErrorNotGuildMember,
            91 => errorAlreadyGuildMember,
            92 => errorGuildMemberFull,
            93 => () => ErrorGuildIDNotFound(true, false),
            94 => errorOnlyMasterAccess,
            95 => errorOnlyAdminAccess,
            _ => null,
        };
        handle?.Invoke();
        return true;
    }

    public static void UpdateGuildId(Action? callback, bool isMask) => GuildCommonRequest<GuildUpdateId>(
        GameUrlBuilder.Home.Prepare(),
        new GuildUpdateIdSendData { Params = new() { ["attributes"] = "guild" } },
        answer =>
        {
            if (answer?.Guild is { } guild)
                GameDatabase.Player.SetGuildId(guild.GuildId);
            callback?.Invoke();
        },
        isMask: isMask);

    public static void DeleteChat(string timestamp, Action? callback) => GuildCommonRequest<EmptyPayload>(GameUrlBuilder.Guild.DeleteChat(timestamp), _ =>
    {
        ChatManager.Instance?.GetChatRoom(ChatConst.GUILD_CHAT_ROOM_ID)?.RemoveMessage(timestamp);
        callback?.Invoke();
    });

    public static void EnsureGuildScreen(ScreenManager socialScreenManager)
    {
        var target = GameDatabase.Player.HasGuild ? "GuildMainScreen" : "GuildStartupScreen";
        if (socialScreenManager.ActiveScreen?.Name != target)
            socialScreenManager.ChangeScreen(target, ScreenOption.UseMask);
    }

    public static void FallbackToGuildTop(bool forceUpdateGuildId)
    {
        if (forceUpdateGuildId)
        {
            UpdateGuildId(() => FallbackToGuildTop(false), true);
            return;
        }

        removeAllDialogs();
        changeGuildScreen();
    }

    public static void ProcessClearGuildData() => ChatManager.Instance?.RemoveChatRoomData(ChatConst.GUILD_CHAT_ROOM_ID);

    public static void ErrorNotGuildMember()
    {
        ShowError("7xxx90");
        GameDatabase.Player.SetGuildId(null);
        ProcessClearGuildData();
        FallbackToGuildTop(false);
    }

    public static void ErrorGuildIDNotFound(bool fallback, bool forceUpdateGuildId)
    {
        ShowError("7xxx93");
        if (fallback)
            FallbackToGuildTop(forceUpdateGuildId);
    }

    /// <summary>A dialog with one button; title and message are terms.</summary>
    public static void Tell(string title, string message) =>
        ConfirmDialog.ShowYesDialog(Localization.Get(title), Localization.Get(message), Localization.Get("Common/common_133"), null);

    /// <summary>Asks yes or no; title and question are terms, and the question takes the name.</summary>
    public static void Ask(string title, string question, string? name, Action onYes, Action? onEnd = null, bool isDangerous = false) => ConfirmDialog.ShowYesNoDialog(
        Localization.Get(title), Localization.Format(question, name), Localization.Get("Common/common_1"), Localization.Get("Common/common_130"), answer =>
        {
            if (answer.GetDialogResult()?.Result == DialogResult.Yes)
                onYes();
            onEnd?.Invoke();
        },
        isDangerous);

    private static string TermOf(string code) => $"Error/ErrorGuild_{code}";

    private static void ShowError(string code) => Tell("Error/simple_error_title", TermOf(code));

    private static void ShowErrorAndFallBack(string code, bool forceUpdateGuildId)
    {
        ShowError(code);
        FallbackToGuildTop(forceUpdateGuildId);
    }

    private static void errorAlreadyGuildMember() => ShowErrorAndFallBack("7xxx91", true);

    private static void errorGuildMemberFull() => ShowErrorAndFallBack("7xxx92", false);

    private static void errorOnlyMasterAccess() => ShowErrorAndFallBack("7xxx94", false);

    private static void errorOnlyAdminAccess() => ShowErrorAndFallBack("7xxx95", false);

    private static void removeAllDialogs() => ScreenManager.Main?.DialogScreenManager?.CloseAllActiveScreen();

    private static void changeGuildScreen()
    {
        if (ScreenManager.Main?.ActiveScreen is { Name: ScreenConst.SOCIAL, ChildScreenManager: { } pages })
            EnsureGuildScreen(pages);
        else
            Log.Error("[GuildUtil]: ギルドスクリーン切替えエラー");
    }
}
