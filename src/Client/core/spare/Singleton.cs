/// <summary>Keeps one object of a class for the whole program, made when it is first asked for.</summary>
public class Singleton<T>
    where T : new()
{
    private static T? stored;

    public static T Get() => stored ??= new T();

    public static void Replace(T replace) => stored = replace;
}
