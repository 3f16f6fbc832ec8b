using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Data.Sqlite;
using Server.State;
using SQLitePCL;

namespace Server.Api;

/// <summary>
/// Takes the calls of the API. An area adds each with its path, the record that its request is read into, and what answers it.
/// Calls are carried out one after another, each whole or not at all.
/// </summary>
internal sealed class ApiRoutes(IEndpointRouteBuilder routes, World world)
{
    private readonly GivenAnswers given = new(world.Database);

    /// <summary>A call that needs a session.</summary>
    public void Add(string path, Func<Call, object?> answer) =>
        Map(path, true, (call, _) => answer(call));

    /// <inheritdoc cref="Add(string, Func{Call, object})"/>
    public void Add<T>(string path, Func<Call, T, object?> answer) =>
        Map(path, true, (call, payload) => answer(call, Contract.Read<T>(payload)));

    /// <summary>A call that anybody may make.</summary>
    public void AddOpen(string path, Func<Call, object?> answer) =>
        Map(path, false, (call, _) => answer(call));

    /// <inheritdoc cref="AddOpen(string, Func{Call, object})"/>
    public void AddOpen<T>(string path, Func<Call, T, object?> answer) =>
        Map(path, false, (call, payload) => answer(call, Contract.Read<T>(payload)));

    /// <summary>A call without a body, for the caller's own account whatever its address says. Nobody reads the answer.</summary>
    public void AddGet(string path, Func<Call, object?> act) => routes.MapGet("/api/" + path, context =>
    {
        try
        {
            world.Database.Run(() => act(new Call(context, world, FindCaller(context))));
        }
        catch (Refusal)
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
        }

        return Task.CompletedTask;
    });

    private void Map(string path, bool needsSession, Func<Call, JsonElement, object?> answer) =>
        routes.MapPost("/api/" + path, context => CarryOutAsync(context, needsSession, answer));

    private async Task CarryOutAsync(HttpContext context, bool needsSession, Func<Call, JsonElement, object?> answer)
    {
        try
        {
            var request = await Envelope.ReadAsync(context.Request);
            await Envelope.SendAsync(context, CarryOut(context, request, needsSession, answer));
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            world.Log($"{context.Request.Path} breaks the contract: {error.Message}");
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
        }
        catch (Exception error) when (error is not (OperationCanceledException or BadHttpRequestException))
        {
            world.Log($"{context.Request.Path} failed: {error}");
            context.Response.StatusCode = StatusCodes.Status500InternalServerError;
        }
    }

    private byte[] CarryOut(HttpContext context, Envelope request, bool needsSession, Func<Call, JsonElement, object?> answer)
    {
        try
        {
            return world.Database.Run(() =>
            {
                world.Time.Save(world.Database);
                var player = needsSession ? FindCaller(context) : null;
                if (needsSession)
                    CheckData(request.Payload);
                // Written here, because a payload may still be a question to the database.
                byte[] Write() => Envelope.Write(Wrap(answer(new Call(context, world, player), request.Payload)), world.Time, request.ConnectId);
                return player is not null && context.Request.Headers["Idempotency-Key"].ToString() is { Length: > 0 } key
                    ? given.Once(player, context.Request.Path + key, Write)
                    : Write();
            });
        }
        catch (Refusal refusal)
        {
            return Refuse(refusal);
        }
        catch (SqliteException error) when (SaveCheck.IsOfDisk(error) || error.SqliteErrorCode == raw.SQLITE_READONLY)
        {
            world.Log($"{context.Request.Path} could not be saved: {error.Message}");
            return Refuse(error.SqliteErrorCode == raw.SQLITE_READONLY
                ? new Refusal("ゲームのファイルに書きこめなくなりました。\nゲームをはじめなおしてください。", "The game can no longer write to its files.\nPlease start it again.")
                : new Refusal(
                    "ゲームのデータを保存できませんでした。\nディスクの空き容量をたしかめて、もう一度ためしてください。",
                    "The game could not save your data.\nPlease free up some disk space and try again."));
        }
        catch (SqliteException error) when (error.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_IOERR)
        {
            world.Log($"{context.Request.Path} found the save damaged: {error.Message}");
            return Refuse(new Refusal("セーブデータがこわれています。\nゲームをはじめなおしてください。", "The save file is damaged.\nPlease start the game again."));
        }

        byte[] Refuse(Refusal refusal) =>
            Envelope.Write(new Answer(null, refusal.Result, refusal.Text?.In(LanguageOf(context) ?? "en")), world.Time, request.ConnectId);
    }

    /// <summary>Most calls have a payload and no more to say.</summary>
    private static Answer Wrap(object? answer) => answer as Answer ?? new Answer(answer);

    private static string? LanguageOf(HttpContext context) =>
        context.Request.Headers.AcceptLanguage.ToString() is ("ja" or "en") and var language ? language : null;

    private Player FindCaller(HttpContext context)
    {
        if (context.Request.Cookies["SESSIONID"] is not { Length: > 0 } session)
            throw new Refusal(ResultCode.NoSession);
        var player = world.Players.FindBySession(session) ?? throw world.Players.Refuse(session);
        // The player may have changed their language since they registered.
        player.Language = LanguageOf(context) ?? player.Language;
        return player;
    }

    /// <summary>Before the session a game is still finding out which data there is; 0 says that it knows of none.</summary>
    private void CheckData(JsonElement payload)
    {
        var version = Contract.Read<Versions>(payload).AssetbundleVersion;
        if (version != 0 && version != world.Content.Version)
            throw new Refusal(ResultCode.DataTooOld);
    }

    private sealed record Versions(VersionInfo VersionInfo, int AssetbundleVersion);

    private sealed record VersionInfo(int PlatformId, string ClientVersion);
}
