/// <summary>A system that lets the player decide what a program may do while it runs.</summary>
public interface IRunTimePermissions
{
    bool IsGranted(string permission);

    /// <summary>Whether the system would still ask the player, after they have refused once.</summary>
    bool MayAsk(string permission);

    /// <summary>Has the system ask the player. Its answer goes to the <see cref="PermissionCallback"/>.</summary>
    void Request(string permission);
}
