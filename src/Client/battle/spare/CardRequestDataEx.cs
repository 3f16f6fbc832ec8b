/*
 * Adds the acting user's id to the base card data.
 */
namespace Requests;

public sealed class CardRequestDataEx : CardRequestData
{
    public CardRequestDataEx(int baseId, int masterId, int actionUserId)
        : base(baseId, masterId)
    {
        UserId = actionUserId;
    }
}
