/*
 * Plays the transfer of an account through the dialogs: a key is made on one device, typed in on
 * another, and the game then logs in with a new client id. A second PlayerFolder followed by a
 * restart stands for the other device, while the server goes on with the same data. MakeKey,
 * Enter, Type, Await and Tap drive the dialogs, waiting for a dialog to be on top before they use
 * it. Other tests block the identity file or make the server fail, and check that the player can
 * go on.
 */
using Engine;
using Server.Faults;
using Xunit;

namespace Client.Tests;

/// <summary>An account comes to a device, new or from another one, by the dialogs that the players see.</summary>
public sealed class TransferTests : IDisposable
{
    private readonly OnlineGame game = new();
    /// <summary>
    /// Null until a test moves to its second device.
    /// </summary>
    private PlayerFolder? newDevice;

    public void Dispose()
    {
        newDevice?.Dispose();
        game.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAccountMovesToAnotherDevice(bool hasOwnAccount)
    {
        game.Start();
        // Read before the restart replaces both: the open id has to be the same after the
        // transfer, the client id must not be.
        var (account, oldKey) = (GameDatabase.Player.OpenID, ClientIdHelper.ClientId);
        var (id, password) = MakeKey();

        // The empty folder has to be in place before the restart, so that the game finds no
        // identity in it.
        newDevice = new PlayerFolder();
        game.Restart();
        // Start gives the second device an account of its own; Connect goes without one, which
        // leaves out the question about overwriting.
        if (hasOwnAccount)
            game.Start();
        else
            game.Connect();
        var own = GameDatabase.Player.OpenID;
        // The first name is the dialog on which the test begins, the others are those it leads to.
        game.Open(
            "DataLinkageStartLinkDialog",
            "DataLinkageInputDialog",
            "DataLinkageConfirmInfoDialog",
            "DataLinkageConfirmOverwriteDialog",
            "DataLinkageCompleteDialog");

        Enter(id, "wrong");
        Await("OkDialog");
        Assert.Contains("パスワードがちがいます", game.Words);
        Tap("YesButton");
        // A wrong password leads back to the first dialog alone, which is why the next Enter can
        // begin at its button again.
        Assert.Equal(["DataLinkageStartLinkDialog"], game.Dialogs);

        // Spaces around the id and a full-width space after the password must not matter, as they
        // easily come along when copying.
        Enter($" {id} ", password + "　");
        Await("DataLinkageConfirmInfoDialog");
        Assert.Contains("Mika", game.Words);
        Assert.Contains(account, game.Words);
        if (hasOwnAccount)
        {
            Tap("acceptButton");
            Await("DataLinkageConfirmOverwriteDialog");
            Assert.Contains(own, game.Find<Label>("userIdText").Text);
        }

        // The answer comes late, so a quick second click meets the first call still under way.
        game.Server.Faults.TryAdd("client/link delay=1000 once", out _);
        // Forgets the earlier requests, so that the list checked below holds only what the two
        // clicks cause.
        game.Server.Requests.Take();
        Tap("acceptButton");
        // Calls the game directly, since the helper Tap demands that the button can be pressed.
        Assert.False(game.Tap("acceptButton"));
        // One second passes, as long as the answer is held back.
        game.Stage.Jump(1);
        Await("DataLinkageCompleteDialog");
        Assert.Equal(["client/link"], game.Server.Requests.Take().Select(request => request.Path));

        // Escape must not close the last dialog; only its button leads on to the new login.
        game.Press(Key.Escape);
        Await("DataLinkageCompleteDialog");
        Tap("acceptButton");
        game.Stage.Pass(12);
        // The client id is read anew on each try, as it may change while the game starts again.
        // The login must carry the one that is current then.
        game.Stage.Await(() => game.Server.Requests.Take().Any(request => request.Path == "session/start" && request.Body.Contains(ClientIdHelper.ClientId!)));
        Assert.Equal((account, account), (ClientIdHelper.OpenId, GameDatabase.Player.OpenID));
        Assert.NotEqual(oldKey, ClientIdHelper.ClientId);
    }

    [Fact]
    public void AnAccountThatHasLeftItsOldDeviceIsNotLostOnTheNewOne()
    {
        game.Start();
        var (id, password) = MakeKey();
        newDevice = new PlayerFolder();
        game.Restart();
        game.Connect();
        game.Open("DataLinkageInputDialog", "DataLinkageConfirmInfoDialog", "DataLinkageCompleteDialog");
        Type(id, password);

        Await("DataLinkageConfirmInfoDialog");
        // A directory where the file belongs makes saving fail. It is created only now, so that
        // the dialogs before it run undisturbed.
        var obstacle = Directory.CreateDirectory(PlayerFolder.PathOf("__userid"));
        Tap("acceptButton");
        // The first round retries with the obstacle still there and must fail again with the same
        // dialog; the second removes it before the retry, which then succeeds.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            Await("OkDialog");
            Assert.Contains("保存できませんでした", game.Words);
            if (attempt > 0)
                obstacle.Delete();
            Tap("YesButton");
        }

        Await("DataLinkageCompleteDialog");
        Assert.True(ClientIdHelper.HasClientId);
    }

    [Fact]
    public void ANewPlayerReadsWhyTheirAccountCannotBeKept()
    {
        var obstacle = Directory.CreateDirectory(PlayerFolder.PathOf("__userid"));
        game.Start();
        Await("OkDialog");
        Assert.Contains("データを保存できませんでした", game.Words);
        Assert.False(ClientIdHelper.HasClientId);

        obstacle.Delete();
        Tap("YesButton");
        // With the obstacle gone, the same game can start again and keep its account.
        game.Start();
        Assert.True(ClientIdHelper.HasClientId);
        Assert.Empty(game.Dialogs);
    }

    /// <summary>
    /// Labels, punctuation and line breaks may differ or be missing. In "ID: PASSPASS: XY3Z" the id
    /// is itself "PASS" and the second PASS is the label. A note without a password gives no key at
    /// all, not half of one.
    /// </summary>
    [Theory]
    [InlineData("ID: AB2C\r\nPASS: XY3Z\r\n")]
    [InlineData("ID: AB2CPASS: XY3Z")]
    [InlineData("引き継ぎID：AB2C、パスワード：XY3Z")]
    [InlineData("my transfer id: AB2C / password: XY3Z")]
    [InlineData("ID: PASSPASS: XY3Z", "PASS")]
    [InlineData("AB2CPASS", null)]
    public void A_copied_key_is_found_however_it_was_written_down(string note, string? id = "AB2C")
    {
        var key = LinkageData.FindIn(note);
        Assert.Equal((id, id is null ? null : "XY3Z"), (key?.LinkageId, key?.LinkagePassowrd));
    }

    [Fact]
    public void AFailureLeavesEveryDialogUsable()
    {
        game.Start();
        // Only the first client request fails, so the Yes below repeats it with success.
        game.Server.Faults.Add("client/*", new Fault(FaultKind.Status, 500) { Once = true });
        game.Open("DataLinkagSettingsDialog", "DataLinkageSettingsLinkInfoDialog");
        Tap("generateInfoButton");
        Await("YesNoDialog");
        Tap("YesButton");
        Await("DataLinkageSettingsLinkInfoDialog");
        Tap("closeButton");

        game.Open("DataLinkageInputDialog", "DataLinkageConfirmInfoDialog");
        // With a blank password Type fills in the fields without confirming, which leaves the
        // button to be tested here.
        Type("id", " ");
        Assert.False(game.Tap("acceptButton"));
        // No key was made with this id, so the server's refusal has to end in a dialog as well.
        Type("id", "password");
        Await("OkDialog");
    }

    /// <summary>
    /// Makes a transfer key for the current account and reads it from the labels. It needs a
    /// started game, also checks the copied text, and leaves no dialog open.
    /// </summary>
    private (string Id, string Password) MakeKey()
    {
        game.Open("DataLinkagSettingsDialog", "DataLinkageSettingsLinkInfoDialog");
        Tap("generateInfoButton");
        Await("DataLinkageSettingsLinkInfoDialog");
        var key = (game.Find<Label>("userIdText").Text, game.Find<Label>("passwordText").Text);
        Tap("copyButton");
        Assert.Equal($"ID: {key.Item1}{Environment.NewLine}PASS: {key.Item2}{Environment.NewLine}", Clipboard.Text);
        Tap("closeButton");
        Assert.Empty(game.Dialogs);
        return key;
    }

    /// <summary>
    /// Begins on the dialog with the link button, whereas Type expects the input dialog to be
    /// coming already.
    /// </summary>
    private void Enter(string id, string password)
    {
        Tap("dataLinkButton");
        Type(id, password);
    }

    private void Type(string id, string password)
    {
        Await("DataLinkageInputDialog");
        game.Find<InputField>("userIdInput").Text = id;
        game.Find<InputField>("passwordInput").Text = password;
        // Trim also removes full-width spaces, so a password made only of these counts as blank.
        if (password.Trim().Length > 0)
            Tap("acceptButton");
    }

    /// <summary>Waits until a dialog lies on top, has opened, and can have been read.</summary>
    private void Await(string dialog)
    {
        game.Stage.Await(() => game.Dialogs.LastOrDefault() == dialog, $"{dialog} has not come: {string.Join(", ", game.Dialogs)}");
        game.Stage.Pass(6);
    }

    /// <summary>
    /// For buttons that must work: it fails the test if the press is not taken. Where a refusal is
    /// expected, tests call game.Tap themselves.
    /// </summary>
    private void Tap(string name)
    {
        game.Stage.Pass(2);
        Assert.True(game.Tap(name), $"{name} cannot be pressed on {string.Join(", ", game.Dialogs)}");
    }
}
