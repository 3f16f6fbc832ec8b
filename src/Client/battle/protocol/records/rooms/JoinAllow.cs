/*
 * Tells whether a join is allowed; an unset value means OK.
 */
namespace Requests;

public enum JoinAllow
{
    OK = 0,
    NG = 1,
}
