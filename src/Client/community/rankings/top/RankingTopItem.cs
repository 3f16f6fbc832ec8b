/*
 * Fills a podium with the first entries of a ranking, in the order in which they came. The lists
 * run parallel, with index 0 for the first place, and the length of userNameList sets how many
 * places are filled. SetUserInfo writes what is seen while SetOpenId keeps the ids that
 * OnClickItem looks up, so both must be given the same entries.
 */
using Brannock.UI;
using Engine;
using Requests.Http;

/// <summary>A podium for a ranking's first few players. Its lists have one entry for each place.</summary>
public sealed class RankingTopItem : Component
{
    private List<string?> openIdList = [];

    [Fill]
    private List<Label> userNameList = [];

    [Fill]
    private List<Label> userPointList = [];

    [Fill]
    private List<Picture> userPlateList = [];

    [Fill]
    private List<SceneObject> userFaceList = [];

    [Fill]
    private List<SceneObject> RPTitleList = [];

    [Fill]
    private List<SceneObject> BPTitleList = [];

    [Fill]
    private SceneObject messageTemplate;

    [Fill]
    private SceneObject messageContainer;

    public void SetUserInfo(RankingDetails? keyValues, bool isRP)
    {
        // With three name labels, five entries give three leaders, one entry gives one, and null
        // gives none.
        var leaders = keyValues?.Values.Take(userNameList.Count).ToList() ?? [];
        foreach (var (place, leader) in leaders.Index())
        {
            userNameList[place].Text = leader?.Name ?? "";
            userPointList[place].Text = RankingInfo.NumberText(leader?.Point ?? 0, 1);
            GameUtility.LoadPlateSprite(leader?.PlateId ?? 0, userPlateList[place].Expect());
        }

        RPTitleList.ForEach(title => title.SetActive(isRP));
        BPTitleList.ForEach(title => title.SetActive(!isRP));
        // Places left without a leader lose their face: two leaders on three places hide the
        // third.
        foreach (var face in userFaceList.Skip(leaders.Count))
            face.SetActive(false);
        messageContainer.SetActive(leaders.Count == 0);
        if (leaders.Count == 0)
            messageTemplate.Copy(messageContainer);
    }

    public void SetOpenId(RankingDetails? keyValues) => openIdList = keyValues?.Values.Select(leader => leader?.OpenId).ToList() ?? [];

    /// <summary>
    /// An index beyond the stored ids yields null instead of throwing, and that null is passed on.
    /// </summary>
    public void OnClickItem(int index) => Profile.Open(openIdList.ElementAtOrDefault(index));
}
