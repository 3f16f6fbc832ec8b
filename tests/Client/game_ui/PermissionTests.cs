/*
 * Follows the camera question from the game's own dialog, through the system's, to the web view.
 * The class plays the system itself: two flags say what it answers and a list keeps what it was
 * asked. Ask starts the flow, Answer presses a button in the dialog, and a waiting
 * PermissionCallback object on the stage receives the system's reply. The tests check that this
 * object is gone once the matter is settled.
 */
using Brannock.WebviewManagement;
using Engine;
using Requests.Http;
using Xunit;

namespace Client.Tests;

/// <summary>A system that asks the player before a program may use the camera.</summary>
public sealed class PermissionTests : IRunTimePermissions, IDisposable
{
    private readonly PlayerFolder player = new();
    private readonly GameScreen game = new();
    private readonly List<string> requests = [];
    private bool isGranted;
    private bool mayAsk;

    public PermissionTests()
    {
        GameDatabase.LoadLocalSettings();
        GameDatabase.WebViewConfig.SetInquiryURL(new ClientDistributorReceiveData.InquiryDetail { Uploadable = "https://upload", NotUploadable = "https://plain" });
        PlatformUtility.Permissions = this;
        game.Make("TestEngine");
        game.Run();
    }

    public void Dispose()
    {
        // The property is static, so it must not go on pointing at a finished test.
        PlatformUtility.Permissions = null;
        game.Dispose();
        player.Dispose();
    }

    [Fact]
    public void WhatIsGrantedNeedsNoQuestion()
    {
        isGranted = true;
        // False means that there was nothing to ask and the caller can go on itself.
        Assert.False(Ask());
        // A platform without such permissions counts as granted, even though the flag now says no.
        PlatformUtility.Permissions = null;
        isGranted = false;
        Assert.False(Ask());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnAgreedQuestionGoesToTheSystem(bool grants)
    {
        Assert.True(Ask());
        Answer("YesButton");
        Assert.Equal([PermissionCallback.Camera], requests);
        var waiting = Stage.Current.Find(PermissionCallback.ObjectName)!.GetComponent<PermissionCallback>()!;
        if (grants)
            waiting.OnPermit(PermissionCallback.Camera);
        else
            waiting.NotPermit(PermissionCallback.Camera);
        // Yes or no from the system, the web view opens either way, and the first check is marked
        // as done.
        Assert.Equal((true, false), (WebViewManager.Instance!.IsOpen, GameDatabase.PlayerSettings.PermissionFirstCheck));
        Assert.Null(Stage.Current.Find(PermissionCallback.ObjectName));
    }

    [Fact]
    public void ADeclinedQuestionLeavesNothingBehind()
    {
        Assert.True(Ask());
        Answer("NoButton");
        Assert.Null(Stage.Current.Find(PermissionCallback.ObjectName));
        Assert.Empty(requests);
    }

    [Fact]
    public void WhoHasRefusedForGoodGoesOnWithoutACamera()
    {
        // No longer the first check, and the system may not ask: the web view opens without a
        // question. Once mayAsk is true, the callback object shows that the question is put again.
        GameDatabase.PlayerSettings.PermissionFirstCheck = false;
        Assert.True(Ask());
        Assert.True(WebViewManager.Instance!.IsOpen);
        mayAsk = true;
        Assert.True(Ask());
        Assert.NotNull(Stage.Current.Find(PermissionCallback.ObjectName));
    }

    bool IRunTimePermissions.IsGranted(string permission) => isGranted;

    bool IRunTimePermissions.MayAsk(string permission) => mayAsk;

    /// <summary>
    /// Only notes the request; the test gives the reply later through the callback object.
    /// </summary>
    void IRunTimePermissions.Request(string permission) => requests.Add(permission);

    private static bool Ask() => PlatformUtility.ShowRunTimePermission(PermissionCallback.Camera, null);

    private void Answer(string button)
    {
        game.Run(1);
        game.Click(Stage.Current.Find("InquiryPermissionDialog")!.Find(button)!);
        game.Run(2);
    }
}
