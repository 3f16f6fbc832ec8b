/*
 * Checks how ClientIdHelper reads, writes and sets aside the two identity files, `__userid` and
 * its `.bak`, whose text joins a client id and an open id with `|||`. The tests put raw text into
 * the files, call the helper, and compare its static properties, the files and GameDatabase with
 * what is expected. Because that state is static, a case depends on its own fresh PlayerFolder and
 * on taking its event handler off again.
 */
using Xunit;

namespace Client.Tests;

/// <summary>How the device remembers whose it is.</summary>
public sealed class IdentityTests : IDisposable
{
    private readonly PlayerFolder folder = new();

    private static string MainFile => PlayerFolder.PathOf("__userid");

    private static string Backup => PlayerFolder.PathOf("__userid.bak");

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// A null file is not written at all. "me|||" is whole with an empty open id, so the backup
    /// "old" is not consulted; a third part such as "more" is ignored; "me" without a separator
    /// opens nothing.
    /// </summary>
    [Theory]
    [InlineData("me|||mika", null, "me", "mika")]
    [InlineData("me|||", "old|||old", "me", "")]
    [InlineData("me|||mika|||more", null, "me", "mika")]
    [InlineData("damaged", "me|||mika", "me", "mika")]
    [InlineData(null, "me|||mika", "me", "mika")]
    [InlineData("damaged", "me", null, null)]
    [InlineData(null, null, null, null)]
    public void AnyWholeFileOpensTheAccount(string? main, string? backup, string? client, string? open)
    {
        Write(MainFile, main);
        Write(Backup, backup);
        var initialized = new List<string>();
        void Hear(User player) => initialized.Add(player.OpenID);
        GameDatabase.OnPlayerInitialized += Hear;
        Assert.Equal(client is not null, ClientIdHelper.LoadClientId());
        // The event is static, so a handler left on it would go on hearing players of later tests.
        GameDatabase.OnPlayerInitialized -= Hear;

        Assert.Equal((client ?? "", open ?? ""), (ClientIdHelper.ClientId, ClientIdHelper.OpenId));
        // An empty open id still announces a player, so "me|||" expects one empty string and not
        // an empty list. Take(1) allows for further announcements.
        Assert.Equal(open is null ? [] : [open], initialized.Take(1));
    }

    [Fact]
    public void ANewAccountReplacesWhatOpensNoneAndNothingElse()
    {
        File.WriteAllText(MainFile, "damaged");
        // A damaged main file opens no account, so saving without the overwrite flag succeeds and
        // writes both files.
        ClientIdHelper.SaveClientId("me", "mika", false);
        Assert.Equal(("me|||mika", "me|||mika"), (File.ReadAllText(MainFile), File.ReadAllText(Backup)));
        foreach (var file in new[] { MainFile, Backup })
        {
            // Unix file modes do not exist on Windows, where GetUnixFileMode throws.
            if (!OperatingSystem.IsWindows())
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }

        Assert.True(ClientIdHelper.HasClientId);
        Assert.Equal("File Already Exists", Assert.Throws<IOException>(() => ClientIdHelper.SaveClientId("you", "yuki", false)).Message);
        File.WriteAllText(MainFile, "damaged");
        // The backup written above still opens "me", so the damaged main file alone does not
        // permit a new account.
        Assert.Throws<IOException>(() => ClientIdHelper.SaveClientId("you", "yuki", false));

        // The game itself changes over when it starts anew.
        ClientIdHelper.SaveClientId("you", "yuki", true);
        // After the forced save the helper keeps the old pair while GameDatabase already has the
        // new player; only LoadClientId brings the two together.
        Assert.Equal(("me", "mika", "yuki"), (ClientIdHelper.ClientId, ClientIdHelper.OpenId, GameDatabase.Player.OpenID));
        GameDatabase.LoadLocalSettings();
        ClientIdHelper.LoadClientId();
        Assert.Equal(("you", "yuki", "yuki"), (ClientIdHelper.ClientId, ClientIdHelper.OpenId, GameDatabase.Player.OpenID));
    }

    /// <summary>
    /// Equal files leave one kept copy, different ones leave two, and "damaged" is not among the
    /// kept texts since it opens nothing.
    /// </summary>
    [Theory]
    [InlineData("me|||mika", "me|||mika", "me|||mika")]
    [InlineData("mf|||mika", "me|||mika", "me|||mika, mf|||mika")]
    [InlineData("damaged", "me|||mika", "me|||mika")]
    public void WhatOpensAnAccountIsNeverDeleted(string main, string backup, string kept)
    {
        Write(MainFile, main);
        Write(Backup, backup);
        ClientIdHelper.SetAside();
        Assert.False(ClientIdHelper.HasClientId);
        Assert.Equal(kept, string.Join(", ", Directory.GetFiles(PlayerFolder.PathOf(), "__userid.old*").Select(File.ReadAllText).Order()));
    }

    private static void Write(string path, string? text)
    {
        if (text is not null)
            File.WriteAllText(path, text);
    }
}
