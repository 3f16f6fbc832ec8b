/*
 * Tells whether something is cleared; an unset value is None.
 */
namespace Requests;

public enum ClearFlag
{
    None = 0,
    Cleared = 1,
}
