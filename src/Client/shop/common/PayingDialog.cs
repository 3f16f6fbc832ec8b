using Requests.Http;

namespace Game.Shop;

/// <summary>A dialog in which the player gives something up.</summary>
public abstract class PayingDialog : ShopDialog
{
    /// <summary>Sends an order. Until it is answered, the player can neither leave the dialog nor order again.</summary>
    /// <param name="path">Where to.</param>
    /// <param name="order">What is sent.</param>
    /// <param name="onPaid">Stores the reply. It runs even when the dialog is gone, since the player has paid.</param>
    /// <param name="isComplete">Whether the reply has all that is needed.</param>
    protected void Pay<T>(string path, object order, Action<T> onPaid, Func<T, bool>? isComplete = null)
        where T : class
        => new ApiCall(path, order) { IsMasked = true, Takes = TakeRefusal, OnFailure = CatchUp }.Send(onPaid, isComplete);

    /// <summary>True says that the dialog tells the player of this result code itself.</summary>
    protected virtual bool TakeRefusal(int code) => false;

    /// <summary>The server may have carried out an order whose answer was lost, and a refusal may come of what the game has missed: it asks what the player has.</summary>
    protected virtual void CatchUp() => Holdings.Reload();
}
