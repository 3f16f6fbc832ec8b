/*
 * Leads to the menu state 10 seconds after CountDown runs.
 */
using Game.Const;

namespace Game.States;

public sealed class WinState() : EndState(StateConst.MENU_STATE, 10);
