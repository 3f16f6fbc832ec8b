namespace Desktop;

/// <summary>What the program tells whoever has started it. Its words may go to a file on a full disk, which must end neither game nor server.</summary>
internal static class Terminal
{
    public static void Say(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
            // The window has it too, where there is one.
        }
    }
}
