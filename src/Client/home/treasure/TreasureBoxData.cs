using Brannock.ScreenManagement;
using Requests.Http;

/// <summary>
/// The player's boxes and keys as the treasure dialogs hand them around. The server is asked once; from then on whoever has changed something there
/// changes their copy likewise and raises <see cref="Refresh"/>.
/// </summary>
public sealed record TreasureBoxData
{
    public TreasureBoxData(TreasureBoxEntry entry)
    {
        InProgress = entry.InProgress ?? [];
        TreasureBoxItems = entry.TreasureBoxItems ?? [];
        TreasureBoxKeyNum = entry.TreasureBoxKeyNum;
    }

    public InProgressData[] InProgress { get; private set; }

    public TreasureBoxItemData[] TreasureBoxItems { get; private set; }

    public int TreasureBoxKeyNum { get; set; }

    /// <summary>The slot that this copy is about, from 1.</summary>
    public int selectedSlotNo { get; init; }

    public Action<TreasureBoxData>? Refresh { get; init; }

    /// <summary>Lists the stock anew in the dialog that offers it.</summary>
    public Action<TreasureBoxData>? RefreshStock { get; init; }

    public InProgressData? GetSelectedInProgressData(int? slot = null) => Array.Find(InProgress, box => box.SlotNo == (slot ?? selectedSlotNo));

    /// <summary>Until the next box is unlocked: zero where one is, the longest span without any.</summary>
    public TimeSpan GetMostEarlyTime() => InProgress.Select(box => box.LeftSpan).DefaultIfEmpty(TimeSpan.MaxValue).Min();

    /// <summary>Moves one box of the stock into the selected slot.</summary>
    public void Put(TreasureBoxItemData stock)
    {
        InProgress = [.. InProgress, new InProgressData { SlotNo = selectedSlotNo, PutAt = GameEngine.TimestampTimer.Now, Master = stock.Master }];
        stock.Num--;
        TreasureBoxItems = Array.FindAll(TreasureBoxItems, entry => entry.Num > 0);
    }

    public void EmptySelectedSlot() => InProgress = Array.FindAll(InProgress, box => box.SlotNo != selectedSlotNo);

    /// <summary>What every treasure dialog is opened with.</summary>
    public ScreenData ToScreenData() => ScreenData.Of(("TreasureBoxData", this));
}
