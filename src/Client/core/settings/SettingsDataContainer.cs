using Brannock.Serialization;
using Brannock.Utility;
using Engine;

namespace Brannock.Settings;

public sealed class SettingsDataContainer<T> : ISettingsDataContainer
    where T : SettingsDataBase, new()
{
    public T Data { get; private set; } = new();

    public bool IsDirty => Data.IsDirty;

    public void CreateDefault()
    {
        Data = new T();
        Data.CreateDefault();
        Data.SetDirty(true);
    }

    /// <summary>Saves the record as it is now, behind the frame. One that cannot be saved becomes dirty again, so that the next save tries again.</summary>
    public void Save(string filePath)
    {
        var (saved, json) = (Data, JsonMapper.ToJson(Data));
        saved.SetDirty(false);
        SaveQueue.Add(filePath, () =>
        {
            if (FileUtils.SafeSaveJson(filePath, json, out var error))
                return;
            saved.SetDirty(true);
            Log.Error($"[SettingsData]:　{filePath}を保存エラー：{error}");
        });
    }

    /// <summary>Answers false when there is no file, or none that can be read.</summary>
    public bool Load(string filePath)
    {
        var json = FileUtils.SafeLoadJson(filePath, out var error);
        try
        {
            if (json is not null && JsonMapper.FromJson<T>(json) is { } data)
            {
                Data = data;
                Data.SetDirty(false);
                return true;
            }
        }
        catch (Newtonsoft.Json.JsonException wrongKind)
        {
            error = wrongKind;
        }

        if (error is not null)
            Log.Error($"[SettingsData]:　{filePath}を読み込むエラー：{error}");
        return false;
    }
}
