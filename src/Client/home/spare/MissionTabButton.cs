/*
 * Gives ButtonBase a distinct type without adding any behaviour.
 */
using Brannock.UI;

public sealed class MissionTabButton : ButtonBase;
