namespace Brannock.Settings;

/// <summary>Binds a record of settings to its file.</summary>
public interface ISettingsDataContainer
{
    bool IsDirty { get; }

    void CreateDefault();

    void Save(string filePath);

    bool Load(string filePath);
}
