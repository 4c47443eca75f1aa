Console.WriteLine("Brimble & Tolvar");
