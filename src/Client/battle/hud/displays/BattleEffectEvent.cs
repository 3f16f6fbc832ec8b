using Engine;

namespace Game.Battle;

/// <summary>Hands the moments of an effect's animation on to the code that listens.</summary>
public sealed class BattleEffectEvent : Component
{
    private readonly Dictionary<EffectEventType, EventCallbackData?> listenerList = [];

    public delegate void EventCallbackData(BattleEffectEventDataBase? data);

    public void AddEventListener(EffectEventType type, EventCallbackData callback) => listenerList[type] = listenerList.GetValueOrDefault(type) + callback;

    /// <summary>May be called by a listener. The moment stays known, so that it is not complained about later.</summary>
    public void AllRemoveEventListener(EffectEventType type)
    {
        if (listenerList.ContainsKey(type))
            listenerList[type] = null;
    }

    public void DispatchEvent(EffectEventType type) => Dispatch(type, null);

    public void DispatchEventSeName(string seName) => Dispatch(EffectEventType.PlaySeByName, new BattleEffectEventSe(seName));

    private void Dispatch(EffectEventType type, BattleEffectEventDataBase? data)
    {
        if (listenerList.TryGetValue(type, out var listeners))
            listeners?.Invoke(data);
        else
            Log.Warning($"[BattleEffectEvent] イベントが登録されていません EventType: {type}");
    }
}
