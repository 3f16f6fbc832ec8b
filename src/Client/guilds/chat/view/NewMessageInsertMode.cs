/// <summary>At which end of the list the newest message stands.</summary>
public enum NewMessageInsertMode
{
    Top = 0,
    Bottom = 1,
}
