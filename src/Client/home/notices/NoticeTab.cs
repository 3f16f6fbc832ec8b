/*
 * Gives general notices a tab type of their own, with its behaviour from NoticeTabBase.
 */
namespace Game.Notice;

public sealed class NoticeTab : NoticeTabBase;
