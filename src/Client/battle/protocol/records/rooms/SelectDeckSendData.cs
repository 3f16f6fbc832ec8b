/*
 * Sends the chosen deck and the join answer under GameStart, the action that GameStartSendData
 * also uses.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class SelectDeckSendData(int userId, long roomId, int deckId, JoinAllow allowJoin) : SendBaseData(ActionCode.GameStart, userId, roomId)
{
    protected override void OnSerialize(IJsonWriter writer)
    {
        writer.Write("deck_id", deckId);
        // Goes out as a number: OK is 0 and NG is 1.
        writer.WriteEnumInt("allow_join", allowJoin);
    }
}
