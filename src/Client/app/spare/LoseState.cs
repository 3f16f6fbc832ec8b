/*
 * Leads to "StartState" 20 seconds after CountDown begins to run.
 */
namespace Game.States;

public sealed class LoseState() : EndState("StartState", 20);
