using Requests.Http;

namespace Game.Shop;

/// <summary>A dialog in which the player gives something up. It sends one order at a time, and cannot be left while that is on its way.</summary>
public abstract class PayingDialog : ShopDialog
{
    protected bool IsPaying { get; private set; }

    public override void Android_OnEnterBackButton()
    {
        if (!IsPaying)
            base.Android_OnEnterBackButton();
    }

    protected void onCancelClicked()
    {
        if (!IsPaying)
            Decline();
    }

    /// <summary>The player leaves by a button.</summary>
    protected virtual void Decline() => Cancel();

    /// <summary>Sends an order; after its success the dialog sends no other.</summary>
    /// <param name="path">Where to.</param>
    /// <param name="order">What is sent.</param>
    /// <param name="onPaid">Stores the reply. It runs even when the dialog is gone, since the player has paid.</param>
    /// <param name="isComplete">Whether the reply has all that is needed.</param>
    protected void Pay<T>(string path, object order, Action<T> onPaid, Func<T, bool>? isComplete = null)
        where T : class
    {
        if (IsPaying)
            return;
        SetPaying(true);
        new ApiCall(path, order) { IsMasked = true, Takes = TakeRefusal, OnFailure = OnFailure }.Send(onPaid, isComplete);
    }

    /// <summary>True says that the dialog tells the player of this result code itself.</summary>
    protected virtual bool TakeRefusal(int code) => false;

    protected virtual void SetPaying(bool isPaying) => IsPaying = isPaying;

    /// <summary>The server may have carried out an order whose answer was lost, and a refusal may come of what the game has missed: it asks what the player has.</summary>
    protected virtual void CatchUp() => Holdings.Reload();

    private void OnFailure()
    {
        SetPaying(false);
        CatchUp();
    }
}
