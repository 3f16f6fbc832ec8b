/*
 * Shows or hides a log window with each call of ToggleWindow. Opening it for WebSocket rebuilds
 * the text from the server's log through NewestFirst; for Http the label keeps the text it has.
 */
using System.Numerics;
using System.Text;
using Brannock.Network;
using Brannock.UI;
using Engine;

/// <summary>Shows what the game and its server have said to each other.</summary>
public sealed class NetworkLogWindow : UIBase
{
    /// <summary>Longer lines are left out.</summary>
    private const int LongestLine = 4000;

    /// <summary>
    /// Tested before a line is added, so the text can grow past it by one line: 13999 characters
    /// still take a line of 3999 and become 17998.
    /// </summary>
    private const int MostText = 14000;

    [Fill]
    private Label logText;

    [Fill]
    private bool isShow;

    [Fill]
    private NetworkType netWorkType;

    [Fill]
    private ScrollView myScrollRect;

    public enum NetworkType
    {
        Http = 0,
        WebSocket = 1,
    }

    public void ToggleWindow()
    {
        isShow = !isShow;
        if (!isShow)
        {
            Hide(true);
            return;
        }

        if (netWorkType == NetworkType.WebSocket)
            logText.Text = NewestFirst(NetworkManager.WebSocketServer?.GetLogMessage() ?? []);
        Show(true);
        myScrollRect.NormalizedPosition = new Vector2(myScrollRect.NormalizedPosition.X, 1);
    }

    internal static string NewestFirst(IReadOnlyList<string> lines)
    {
        var text = new StringBuilder();
        // Walks from the end of the list, so the last entry comes first. Once the text is full,
        // the closing note appears only if another line short enough to show remains.
        foreach (var line in lines.Reverse())
        {
            if (line.Length >= LongestLine)
                continue;
            if (text.Length >= MostText)
                return text.Append("output max size...").ToString();
            text.Append(line);
        }

        return text.ToString();
    }
}
