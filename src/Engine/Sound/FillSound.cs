/*
 * Lets the device ask for sound without knowing the mixer.
 */
namespace Engine;

internal delegate void FillSound(Span<float> output);
