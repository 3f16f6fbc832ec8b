/*
 * Lets the player type a chat message and hands it back as a ChatMessage carrying the player's own
 * data. Each change of the field updates the counter and the Yes button, while messageText is
 * taken over only when editing finishes. Yes therefore works on the last finished text.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Const;

/// <summary>Takes the words of a message, and answers with "chat_message".</summary>
public sealed class GuildChatMessageInputDialog : CommonDialog
{
    private string messageText = "";

    [Fill]
    private InputField messageInputField;

    [Fill]
    private Label messageCounterText;

    public override void StartLoading(ScreenData screenData)
    {
        messageInputField.Changed.Add(Count);
        messageInputField.Finished.Add(text => PlayerText.Accept(messageText = text));
        // Nothing has been typed yet, so the counter and the disabled Yes button are set by hand.
        Count("");
        FinishLoading();
    }

    public override void OnYesClicked()
    {
        // The button tests only for blank text, so length and wording are checked again here; a
        // failure leaves the dialog open.
        if (messageText.Length is 0 or > GuildConst.GUILD_CHAT_MESSAGE_LENGTH || !PlayerText.Accept(messageText))
            return;
        var player = GameDatabase.Player;
        DialogClose(DialogResult.Yes, ScreenData.Of(("chat_message", new ChatMessage(player.OpenID, player.PlateId, player.Level, player.Name, messageText, 0))));
    }

    private void Count(string text)
    {
        messageCounterText.Text = $"{text.Length}/{GuildConst.GUILD_CHAT_MESSAGE_LENGTH}";
        YesButton?.ToggleInteractable(!string.IsNullOrWhiteSpace(text));
    }
}
