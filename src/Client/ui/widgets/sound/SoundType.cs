/*
 * Numbers the kinds of sound from 0, so an unset value means Bgm.
 */
namespace Brannock.Sound;

public enum SoundType
{
    Bgm = 0,
    Se = 1,
    Voice = 2,
}
