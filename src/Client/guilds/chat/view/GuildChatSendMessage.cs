/*
 * Shows the player's own message with a delete button, and doubles as the placeholder while a
 * message is being sent. A placeholder is hidden by Pending, then removed by Ok or marked by
 * Error. Deletion asks for confirmation first.
 */
using System.Globalization;
using Brannock.UI;
using Engine;
using Game.Guilds;

/// <summary>A message of the player, or the hidden placeholder of one that is on its way.</summary>
public sealed class GuildChatSendMessage : GuildChatMessageRow
{
    [Fill]
    private ButtonBase deleteButton;

    [Fill]
    private Picture errorImage;

    public override void Ok()
    {
        base.Ok();
        // The room's copy of the message gets a row of its own, so the placeholder has to go.
        Delete();
    }

    public override void Pending()
    {
        base.Pending();
        SetActive(false);
    }

    public override void Error()
    {
        base.Error();
        errorImage.SceneObject.SetActive(true);
        timeText.SceneObject.SetActive(false);
    }

    public void Delete()
    {
        SceneObject.Destroy();
        // The scroller may already be destroyed when a late callback gets here.
        if (chatScroller.Exists())
            chatScroller.UpdateEmptyMessageDisplay();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        errorImage.SceneObject.SetActive(false);
        deleteButton.SetClickCallback(() => GuildUtil.Ask("SNS/SNS_27", "SNS/SNS_92", null, DeleteForGood, isDangerous: true), true);
    }

    private void DeleteForGood()
    {
        // For a message in error only the row goes; otherwise the server is asked to delete by
        // timestamp, and Delete runs as the callback.
        if (IsError)
            Delete();
        else
            GuildUtil.DeleteChat(TimeStamp.ToString(CultureInfo.InvariantCulture), Delete);
    }
}
