/// <summary>The tab of a notice.</summary>
public enum NoticeType
{
    Notice = 1,
    Maintenance = 2,
    Information = 3,
}
