using Brannock.ScreenManagement;
using Engine;
using Game.Profile.Title;
using Requests.Http;

namespace Brannock.UI;

/// <summary>
/// Lets the player put a title together from two words and a link, or take a whole one. When it has been stored,
/// the opener gets a <see cref="ProfileTitleResultData"/>, and after it the plain answer of the closing.
/// </summary>
public sealed class ProfileTitleDialog : CommonDialog
{
    private const int Empty = -1;

    private readonly int[] selectedTitleIds = new int[3];
    private int selectPosition;
    private string afterTitle = "";

    [Fill]
    private Label BeforeTitleText;

    [Fill]
    private Label AfterTitleText;

    [Fill]
    private Label Word1Text;

    [Fill]
    private Label ConnectorText;

    [Fill]
    private Label Word2Text;

    [Fill]
    private ButtonBase Word1ChangeButton;

    [Fill]
    private ButtonBase ConnectorChangeButton;

    [Fill]
    private ButtonBase Word2ChangeButton;

    [Fill]
    private ButtonBase DecideButton;

    [Fill]
    private ButtonBase ListButton;

    private static string NoWord => Localization.Get("Profile/Profile_NA");

    /// <summary>The parts one after the other, without those that are empty. A word brings the blanks that its language needs.</summary>
    public static string CombineTitles(string word1, string connect, string word2) => string.Concat(new[] { word1, connect, word2 }.Where(part => part != NoWord)).TrimStart();

    public static string CombineTitles(Label word1, Label connect, Label word2) => CombineTitles(word1.Text, connect.Text, word2.Text);

    /// <summary>For an id that is no title's, one that says so.</summary>
    public static TitleData GetTitleDataByID(int id) => GameDatabase.Player.TitleDatas.Find(title => title.TitleId == id) ?? new TitleData { Title = NoWord };

    /// <summary>Without the titles it does not open: deciding would store an empty one over the player's.</summary>
    public override void StartLoading(ScreenData screenData) => new ApiCall(GameUrlBuilder.Profile.GetTitles()) { Owner = this, OnFailure = CloseScreen }.Send<ProfileGetTitleData>(titles =>
    {
        if (titles.Usings is { } worn)
        {
            for (var position = 0; position < selectedTitleIds.Length; position++)
                selectedTitleIds[position] = Array.Find(worn, entry => entry.Position == position + 1)?.TitleId ?? 0;
            GameDatabase.Player.TitleDatas = [.. titles.TitleDatas];
        }

        ShowTitle();
        BeforeTitleText.Text = afterTitle;
        FinishLoading();
    });

    /// <summary>Puts a title into the place whose list is open.</summary>
    public void Selected(TitleData titleData)
    {
        selectedTitleIds[selectPosition] = titleData.TitleId;
        ShowTitle();
    }

    protected override void onStart()
    {
        Word1ChangeButton.SetClickCallback(() => Choose(TitlePosition.Upper));
        ConnectorChangeButton.SetClickCallback(() => Choose(TitlePosition.Center));
        Word2ChangeButton.SetClickCallback(() => Choose(TitlePosition.Lower));
        DecideButton.SetClickCallback(Decide);
        ListButton.SetClickCallback(() =>
            ScreenManager.DisplayDialog("ProfileTitleViewDialog", ScreenData.Of(("TitleList", GameDatabase.Player.TitleDatas)), ScreenOption.OnScreen));
    }

    private void ShowTitle()
    {
        var isSet = GetTitleDataByID(selectedTitleIds[TitlePosition.Upper]).TitleType == TitleType.SET;
        if (isSet)
            selectedTitleIds[TitlePosition.Center] = selectedTitleIds[TitlePosition.Lower] = Empty;
        foreach (var (position, label) in new[] { Word1Text, ConnectorText, Word2Text }.Index())
            label.Text = GetTitleDataByID(selectedTitleIds[position]).Title ?? "";
        ConnectorChangeButton.ToggleInteractable(!isSet);
        Word2ChangeButton.ToggleInteractable(!isSet);
        AfterTitleText.Text = afterTitle = CombineTitles(Word1Text, ConnectorText, Word2Text);
    }

    private void Choose(int position)
    {
        List<TitleData> offered = [.. GameDatabase.Player.TitleDatas];
        if (position != TitlePosition.Upper)
        {
            var type = position == TitlePosition.Center ? TitleType.CONNECT : TitleType.WORD;
            offered.Insert(0, new TitleData { TitleId = Empty, Title = Localization.Get("Profile/Profile_NA_Label"), TitleType = type, getFlg = true });
        }

        selectPosition = position;
        ScreenManager.DisplayDialog("ProfileTitleSelectDialog", ScreenData.Of(("Position", position), ("TitleList", offered), ("Parent", this)), ScreenOption.OnScreen);
    }

    private void Decide()
    {
        var parts = new ProfileUpdateTitleSendData
        {
            UpperId = selectedTitleIds[TitlePosition.Upper],
            CenterId = selectedTitleIds[TitlePosition.Center],
            LowerId = selectedTitleIds[TitlePosition.Lower],
        };
        new ApiCall(GameUrlBuilder.Profile.UpdateTitle(), parts) { IsMasked = true }.Send(() =>
        {
            screenCallback?.Invoke(new ProfileTitleResultData(DialogResult.None, afterTitle));
            DialogClose(DialogResult.None, null);
        });
    }
}
