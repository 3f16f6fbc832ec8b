/*
 * Marks a first clear; an unset value means not the first time.
 */
namespace Requests;

public enum FirstClearFlag
{
    NotFirstTime = 0,
    FirstTime = 1,
}
