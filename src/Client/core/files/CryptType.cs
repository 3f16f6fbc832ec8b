/*
 * Names the ciphers a caller can ask for; Crypt accepts only AES.
 */
namespace Brannock.Utility;

public enum CryptType
{
    AES = 0,
    TripleDES = 1,
}
