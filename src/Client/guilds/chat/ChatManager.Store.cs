/*
 * Keeps one reading record per room in memory and mirrors it to a JSON file named by the room id.
 * Initialize brings the files in through LoadRoomDatas, and Join fetches or makes a record through
 * GetOrCreateRoomData. Keep ties each record to MarkDirty, so a changed timestamp leads to a save
 * at the end of the frame. Saves and deletions both go through SaveQueue under the file's path.
 */
using System.Collections;
using Brannock.Network;
using Brannock.Utility;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <content>How far each room has been read, in a file for each.</content>
public sealed partial class ChatManager
{
    private readonly Dictionary<string, LocalChatRoomData> chatRoomDatas = [];
    private bool isLocalDataDirty;

    private static string Folder => GameDataUtils.EnsureDataFolder("chat");

    /// <summary>Hears of a room's newest message from any answer of the API.</summary>
    private static HttpResponseInspectorModule? Answers => NetworkManager.HttpServer?.GetServerModule<HttpResponseInspectorModule>("response_inspector");

    public bool IsUnreadMessages(string roomId) => chatRoomDatas.GetValueOrDefault(roomId)?.IsNewMessages ?? false;

    public void RemoveChatRoomData(string roomId)
    {
        if (!chatRoomDatas.Remove(roomId, out var data))
            return;
        Answers?.UnregisterPropertyListener(data.TimestampPropertyName, data.OnSeverTimestampReceived);
        GameDatabase.Badge.SetUnreadChat(false);
        var path = Path.Combine(Folder, roomId);
        SaveQueue.Add(path, () => IgnoreFileErrors(() => File.Delete(path)));
    }

    private static void IgnoreFileErrors(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"[ChatManager]: {error.Message}");
        }
    }

    private void ForgetRooms()
    {
        // Walks a copy of the keys, because RemoveChatRoomData takes entries out of the dictionary
        // itself.
        foreach (var roomId in chatRoomDatas.Keys.ToList())
            RemoveChatRoomData(roomId);
    }

    private void LoadRoomDatas() => IgnoreFileErrors(() =>
    {
        SaveQueue.Finish();

        // What an interrupted save has left belongs to its room.
        foreach (var roomId in Directory.GetFiles(Folder).Select(file => Path.GetFileNameWithoutExtension(file)).Distinct())
        {
            // The inner guard logs a file that cannot be read and lets the remaining rooms still
            // load.
            if (FileUtils.SafeLoadJson(Path.Combine(Folder, roomId), out _) is { } json)
                IgnoreFileErrors(() => Keep(roomId, json.ToObject<LocalChatRoomData>()!));
        }
    });

    private LocalChatRoomData GetOrCreateRoomData(string roomId, string timeStampPropertyName)
    {
        if (!chatRoomDatas.TryGetValue(roomId, out var data))
        {
            // All three times start at 0, so 0 < 0 reports nothing new until the server tells,
            // say, 500. Keep marks nothing dirty by itself, hence the call after it.
            Keep(roomId, data = new LocalChatRoomData(0, 0, 0, timeStampPropertyName));
            MarkDirty();
        }

        return data;
    }

    private void Keep(string roomId, LocalChatRoomData data)
    {
        chatRoomDatas[roomId] = data;
        data.SetIsDirtyCallback(MarkDirty);
        if (data.ShouldRegisterTimestampListener)
            Answers?.RegisterPropertyListener<long>(data.TimestampPropertyName, data.OnSeverTimestampReceived);
    }

    private void MarkDirty()
    {
        // One pending save serves all changes of a frame: a message that moves both the server and
        // the local time starts a single task.
        if (isLocalDataDirty || IsDestroyed)
            return;
        isLocalDataDirty = true;
        StartTask(SaveAtEndOfFrame());
    }

    private IEnumerator SaveAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        isLocalDataDirty = false;
        foreach (var (roomId, data) in chatRoomDatas)
        {
            // The JSON is built now, so the queued write holds this frame's values and does not
            // read the live record later.
            var (path, json) = (Path.Combine(Folder, roomId), JObject.FromObject(data));
            SaveQueue.Add(path, () => FileUtils.SafeSaveJson(path, json, out _));
        }
    }
}
