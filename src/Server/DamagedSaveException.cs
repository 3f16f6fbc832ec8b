using Server.State;

namespace Server;

/// <summary>The save file is damaged, and so is every copy, if there is one at all. The message is for the player, in both languages.</summary>
public sealed class DamagedSaveException(string file) : IOException($"""
    セーブデータがこわれています。使えるコピーもありません。
    このファイルをよけると、新しくはじめられます。
    The save is damaged, and there is no good copy of it.
    You can begin anew once this file is set aside.
    {file}
    """)
{
    /// <summary>Makes room for a new save. The damaged one stays beside it for good.</summary>
    /// <exception cref="IOException">The file could not be moved.</exception>
    public void SetAside()
    {
        var folder = Path.GetDirectoryName(file)!;
        Copies.Move(file, Enumerable.Range(1, int.MaxValue).Select(number => Path.Combine(folder, $"damaged {number}.db")).First(path => !File.Exists(path)));
    }
}
