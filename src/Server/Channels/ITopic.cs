using System.Text.Json;

namespace Server.Channels;

/// <summary>
/// What happens on the topics of one kind: "rooms:12" and "rooms:13" are both of the kind "rooms".
/// All of it is called within the database's work, one call at a time.
/// </summary>
internal interface ITopic
{
    /// <summary>Whether a player may join; who may not gets an error for an answer.</summary>
    bool Admits(Member newcomer) => true;

    /// <summary>The player has joined and knows it, so messages reach them from here on.</summary>
    void OnJoined(Member member)
    {
    }

    /// <summary>The player has sent a message. A <see cref="Refusal"/> answers it with an error.</summary>
    void OnMessage(Member member, JsonElement payload);

    /// <summary>The player has left, or their connection is gone.</summary>
    void OnLeft(Member member)
    {
    }
}
