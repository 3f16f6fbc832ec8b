namespace Game.DeckEdit;

/// <summary>What one page of deck building asks of another. It travels with the change of page.</summary>
public abstract class HandOver
{
    public T? GetData<T>()
        where T : HandOver
        => this as T;
}
