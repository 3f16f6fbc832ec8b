/*
 * Numbers the kinds of match from 1, so an unset value is none of them.
 */
namespace Requests;

public enum MatchingType
{
    Ranked = 1,
    Free = 2,
    Private = 3,
}
